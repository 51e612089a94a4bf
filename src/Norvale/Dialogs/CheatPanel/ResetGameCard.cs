using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs;

/// <summary>Asks before all progress is deleted.</summary>
public sealed class ResetGameCard : OverlayCard
{
    public ResetGameCard(Action reset) : base(Layers.AdBreak)
    {
        PushButton agree = Buttons.Refusal("Удалить"), cancel = Buttons.Wide("Отмена");
        agree.Clicked += reset;
        cancel.Clicked += Leave;
        Card = new DialogCard("Начать заново?")
        {
            Children = { new Label(Texts.Body, "Весь прогресс будет удалён."), Buttons.Pair(agree, cancel) },
        };
    }

    /// <summary>Whoever clicks the version twice or more may press its way to this card.</summary>
    protected override float ReadingTime => 1;

    protected override void OnBackPressed() => Leave();
}
