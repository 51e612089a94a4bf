using Kiln;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>The node on which the loading runs.</summary>
public sealed class WebFileListener : Node;
