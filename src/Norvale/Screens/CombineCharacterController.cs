/*
 * Turns pointer movement over the wheel into OnCharEnter calls, one for each change of letter.
 * Press, drag and enter all lead to ProcessCursor, which compares the index from FindZone with
 * _currentZone. Setup must run after the letters are placed, and again if they move, because it
 * stores their local positions.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>Tells which letter of the wheel lies under the pointer: near a letter's centre, or in its sector of the ring.</summary>
public sealed class CombineCharacterController : TouchArea
{
    private const int NoZone = -1;
    private const float LetterRadius = 40;

    private readonly List<Vector2> _characterPositions = [];
    private IReadOnlyList<GameAlphabetCharacterController> _characters = [];
    private IGameCharacterListener? _listener;
    private int _currentZone = NoZone;
    private float _characterScale = 1;
    private float _minRadius;

    public float MaxRadius { get; init; } = 200;

    /// <summary>Degrees without a letter, all borders together.</summary>
    public float DeadZone { get; init; } = 90;

    public bool IsInteractable { get; set; }

    public void Setup(IGameCharacterListener listener, IReadOnlyList<GameAlphabetCharacterController> characters, float characterOffset, float characterScale)
    {
        (_listener, _characters, _minRadius, _characterScale) = (listener, characters, characterOffset, characterScale);
        _characterPositions.Clear();
        _characterPositions.AddRange(characters.Select(character => ToLocal(character.WorldPosition)));
    }

    protected override void OnPress(Pointer pointer) => ProcessCursor(pointer);

    protected override void OnDrag(Pointer pointer) => ProcessCursor(pointer);

    protected override void OnEnter(Pointer pointer) => ProcessCursor(pointer);

    protected override void OnRelease(Pointer pointer) => _currentZone = NoZone;

    protected override void OnLeave(Pointer pointer) => _currentZone = NoZone;

    private void ProcessCursor(Pointer pointer)
    {
        if (!IsInteractable || !pointer.IsOver(this))
        {
            return;
        }
        int zone = FindZone(ToLocal(pointer.Position));
        // A gap between letters keeps _currentZone, so sliding out and back onto the same letter
        // reports nothing; release or leave resets it.
        if (zone != NoZone && zone != _currentZone)
        {
            _currentZone = zone;
            _listener?.OnCharEnter(_characters[zone]);
        }
    }

    private int FindZone(Vector2 point)
    {
        int count = _characterPositions.Count;
        // Each sector loses the margin at both ends: 6 letters and a DeadZone of 90 give sectors
        // of 60 degrees, margins of 7.5 and 45 usable.
        float sector = 360f / count, margin = DeadZone / (2 * count), letterRadius = LetterRadius * _characterScale;
        // X comes before Y, so zero lies on the positive Y axis. Half a sector is added to centre
        // letter 0 there: with 6 letters, 0 degrees becomes 30, and -60 becomes 330, in the sector
        // of letter 5.
        float angle = (MathF.Atan2(point.X, point.Y) * 180 / MathF.PI + sector / 2 + 360) % 360;
        bool isOnRing = point.Length() > _minRadius && point.Length() < MaxRadius;
        for (int i = 0; i < count; i++)
        {
            bool isInSector = angle > sector * i + margin && angle < sector * (i + 1) - margin;
            // Closeness to a centre counts even in a margin or off the ring; where two letters
            // match, the lower index wins.
            if (Vector2.Distance(point, _characterPositions[i]) < letterRadius || (isOnRing && isInSector))
            {
                return i;
            }
        }
        return NoZone;
    }
}
