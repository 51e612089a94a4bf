using Kiln;

namespace Norvale.Services.Network;

/// <summary>Lives as long as the game, so that somebody looks at the network all the time.</summary>
public sealed class NetworkListener : Node;
