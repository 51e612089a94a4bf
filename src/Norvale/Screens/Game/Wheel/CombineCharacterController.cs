using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Services;

namespace Norvale.Screens;

/// <summary>Tells which letter of the wheel lies under the pointer: near a letter's centre, or in its sector of the ring.</summary>
public class CombineCharacterController : TouchArea
{
    private const int NoZone = -1;
    private const float DefaultLetterRadius = 40;

    private readonly List<Vector2> _characterPositions = [];
    private IReadOnlyList<GameAlphabetCharacterController> _characters = [];
    private IReadOnlyList<GameAlphabetCharacterController> _activeCharacters = [];
    private IGameCharacterListener? _listener;
    private int _currentZone = NoZone;
    private float _characterScale = 1;
    private float _minRadius;

    /// <summary>Where the ring ends.</summary>
    public float MaxRadius { get; init; } = 200;

    /// <summary>Degrees without a letter, all borders together.</summary>
    public float DeadZone { get; init; } = 90;

    public bool IsInteractable { get; set; }

    /// <summary>Developers can tune it while they play.</summary>
    protected virtual float LetterRadius => DataServices.Local.GetFloat(LocalPrefsKeys.GameFieldRadius, DefaultLetterRadius) * _characterScale;

    /// <summary>The sectors between two distances from the middle, and the degrees without a letter.</summary>
    protected virtual (float Min, float Max, float DeadZone) Ring => (_minRadius, MaxRadius, DeadZone);

    /// <param name="characterOffset">How far the letters stand from the middle: the ring begins there.</param>
    public void Setup(
        IGameCharacterListener listener, IReadOnlyList<GameAlphabetCharacterController> characters, float characterOffset, float characterScale)
    {
        (_listener, _minRadius, _characterScale) = (listener, characterOffset, characterScale);
        _characters = _activeCharacters = characters;
        _characterPositions.Clear();
        _characterPositions.AddRange(characters.Select(character => ToLocal(character.WorldPosition)));
    }

    /// <summary>Only these letters can be touched; null gives all back.</summary>
    public void SetActiveCharacters(IReadOnlyList<GameAlphabetCharacterController>? characters) => _activeCharacters = characters ?? _characters;

    /// <param name="point">From the middle of the wheel.</param>
    public bool IsPointerOnSector(Vector2 point, int count, float letterRadius, float minR, float maxR, float deadZone, out int index)
    {
        float sector = 360f / count, margin = deadZone / (2 * count);
        float angle = (MathF.Atan2(point.X, point.Y) * 180 / MathF.PI) + sector / 2;
        angle += angle < 0 ? 360 : 0;
        bool isOnRing = point.Length() > minR && point.Length() < maxR;
        for (index = 0; index < count; index++)
        {
            bool isInSector = isOnRing && angle > sector * index + margin && angle < sector * (index + 1) - margin;
            bool isHit = isInSector || Vector2.Distance(point, _characterPositions[index]) < letterRadius;
            if (isHit && _activeCharacters.Contains(_characters[index]))
            {
                return true;
            }
        }
        index = NoZone;
        return false;
    }

    /// <summary>Whoever begins a word a little beside the wheel means it all the same.</summary>
    protected override bool TakesPressFromBeside => true;

    protected override void OnPress(Pointer pointer) => ProcessCursor(pointer);

    protected override void OnDrag(Pointer pointer) => ProcessCursor(pointer);

    protected override void OnRelease(Pointer pointer) => _currentZone = NoZone;

    protected override void OnLeave(Pointer pointer) => _currentZone = NoZone;

    private void ProcessCursor(Pointer pointer)
    {
        if (!IsInteractable || !pointer.IsOver(this))
        {
            return;
        }
        (float min, float max, float deadZone) = Ring;
        bool isHit = IsPointerOnSector(ToLocal(pointer.Position), _characters.Count, LetterRadius, min, max, deadZone, out int zone);
        if (isHit && zone != _currentZone)
        {
            _currentZone = zone;
            _listener?.OnCharEnter(_characters[zone]);
        }
    }
}
