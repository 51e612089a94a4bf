/*
 * Reports a text that cannot be understood, while it is parsed.
 */
namespace LogicExpressionParser;

public sealed class ParseException(string message) : Exception(message);
