/*
 * Collects one message piece by piece and hands itself to the manager, which asks for the text in
 * parts when it writes. The buffer has no lock, so one thread at a time may fill it.
 */
using System.Text;

namespace Norvale.Services.Logger;

public sealed partial class LoggerManager
{
    /// <summary>One message on its way to the log.</summary>
    public sealed class LoggerStringBuilder(LoggerManager loggerManager, LoggerPlacementSettings settings)
    {
        /// <summary>Devices cut longer lines off.</summary>
        public const int MaxSizeOnePart = 789;

        private readonly StringBuilder _stringBuilder = new();

        public LoggerPlacementSettings LoggerPlacementSettings { get; } = settings;

        /// <summary>
        /// Returns itself for chaining. In `CreateLog(...)?.Append(x)` a null builder skips the
        /// whole chain, so `x` is not even evaluated.
        /// </summary>
        public LoggerStringBuilder Append<T>(T value)
        {
            _stringBuilder.Append(value);
            return this;
        }

        public void ShowToLog(string logTag) => loggerManager.ShowToLog(this, logTag);

        /// <summary>
        /// Cuts by length, not at words: 1600 characters give parts of 789, 789 and 22, and an
        /// empty message gives none.
        /// </summary>
        public string[] GetPartsLog() => [.. ToString().Chunk(MaxSizeOnePart).Select(static part => new string(part))];

        public override string ToString() => _stringBuilder.ToString();
    }
}
