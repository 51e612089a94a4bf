namespace Norvale.Screens;

/// <summary>The life of a screen, and of a panel on it.</summary>
public interface IScreenPanel
{
    void Open();

    void Close();

    void BeforeShow();

    void BeforeHide();

    void Show(bool isPanelSelected, bool withFade);

    void Hide();
}
