/*
 * Fills a ticket with the chapter number and country on its main part and the stage count on its
 * stub. The constructor only places the four labels; their text comes from UpdateView. That runs
 * when the ticket is enabled, then again on each settings or language update until it is disabled.
 * OnEnabled and OnDisabled must name the same handlers, or a disabled ticket would go on being
 * updated.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>The ticket on the main screen: which country the journey has reached, and which stage of it.</summary>
public sealed class StageTicket : Ticket
{
    private const float StubWidth = 140;

    private readonly Label _chapter = new(Texts.Caption) { Position = new Vector2(32, 30) };
    private readonly Label _country = new(Texts.Title) { Position = new Vector2(32, -14), MaxWidth = 240 };
    private readonly Label _stage = new(Texts.Caption) { Position = new Vector2(0, 30) };
    private readonly Label _progress = new(Texts.Title) { Position = new Vector2(0, -14) };

    public StageTicket() : base(new Vector2(440, 124), StubWidth)
    {
        (_chapter.Anchor, _chapter.Pivot, _chapter.Alignment) = (Anchor.Left, new Vector2(0, 0.5f), new Vector2(0, 0.5f));
        (_country.Anchor, _country.Pivot, _country.Alignment) = (Anchor.Left, new Vector2(0, 0.5f), new Vector2(0, 0.5f));
        Main.Add(_chapter, _country);
        Stub.Add(_stage, _progress);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GameSettings.OnUpdate += UpdateView;
        Localization.Instance.Controller.OnLanguageChange += UpdateView;
        UpdateView();
    }

    protected override void OnDisabled()
    {
        GameSettings.OnUpdate -= UpdateView;
        Localization.Instance.Controller.OnLanguageChange -= UpdateView;
        base.OnDisabled();
    }

    private void UpdateView()
    {
        var texts = Localization.Instance.Controller;
        ChapterStageInfo stage = GameLogic.Instance.Chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, 0);
        List<ChapterStageInfo> stages = ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true);
        // IndexOf counts from zero, so the first chapter in the list reads as 1.
        _chapter.Text = texts.GetFormatted("MainScreen.Ticket.Chapter", GameSettings.Instance.ChaptersSettings.ChaptersList.IndexOf(chapter) + 1);
        _country.Text = chapter.CountryName.GetCurrentLanguageText(canReturnDefault: true);
        _stage.Text = texts.Get("MainScreen.Ticket.Stage");
        // The position is looked up in the sorted list, so it follows the order of play: the third
        // of five stages has index 2 and reads "3/5".
        _progress.Text = $"{stages.IndexOf(stage) + 1}/{stages.Count}";
    }
}
