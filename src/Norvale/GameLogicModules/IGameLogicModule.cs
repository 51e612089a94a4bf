using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>The rules and the memory of one feature around the levels.</summary>
public interface IGameLogicModule : IInitializable, IFinalInitializable;
