/*
 * Hands over a number of steps with the type of their level.
 */
using Norvale.Data;

namespace Norvale.GameLogicModules;

public delegate void ProgressStepsHandler(LevelInfo.LevelType levelType, int completedEventSteps);
