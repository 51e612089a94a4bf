namespace Norvale.Modules.DataContainer;

/// <summary>The components of some type.</summary>
public interface IContainerComponents;
