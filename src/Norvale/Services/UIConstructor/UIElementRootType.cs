namespace Norvale.Services.UIConstructor;

/// <summary>The rows that a developers' screen can be made of.</summary>
public enum UIElementRootType
{
    DebugTitle,
    DebugButton,
    DebugToggle,
    DebugInputField,
    DebugInputFieldWithPrescript,
    DebugDropdown,
    QuestActivationButton = 100,
    PredictionOpenButton,
}
