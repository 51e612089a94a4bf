using Norvale.Data;

namespace Norvale.GameLogicModules.SimpleEvents;

public delegate void ProgressStepsHandler(LevelInfo.LevelType levelType, int completedEventSteps);
