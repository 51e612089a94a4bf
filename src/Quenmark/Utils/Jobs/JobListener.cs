using Kiln;

namespace QuenMark.Utils;

/// <summary>The node on which the jobs run.</summary>
public sealed class JobListener : Node;
