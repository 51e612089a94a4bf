namespace Norvale.Services.Audio;

/// <summary>Which variant plays when somebody asks for one past the last.</summary>
public enum OutsideArrayClipSelectionStrategy
{
    OffsetIndexToTheBeginning,
    SelectLastIndex,
}
