/*
 * Splits the setup of a segmentation manager into steps. Each interface offers one step and
 * returns the interface of the next, so a caller who chains the calls can neither skip nor swap
 * any. Build is offered only at the end, when every step has been taken.
 */
using Quenmark.UserSegmentation.Attribution;

namespace Quenmark.UserSegmentation;

// What a segmentation manager needs, in the order in which the compiler asks for it.

public interface ISegmentationBuilderAttributeContainer
{
    ISegmentationBuilderDataProvider UseAttributeContainer(IAttributeContainer container);
}

public interface ISegmentationBuilderDataProvider
{
    ISegmentationBuilderDataService UseDataProvider(ISegmentDataProvider provider);
}

public interface ISegmentationBuilderDataService
{
    ISegmentationBuilderLogger UsePrefsDataService();
}

public interface ISegmentationBuilderLogger
{
    ISegmentationBuilderStringTypes UseDefaultLoggerFactory();
}

public interface ISegmentationBuilderStringTypes
{
    ISegmentationBuilderResult UseDefaultStringAttributeTypes();
}

public interface ISegmentationBuilderResult
{
    ISegmentationManager Build();
}
