/*
 * Turns a lower-case word into an operation and tells whether it was one.
 */
namespace Quenmark.UserSegmentation.Attribution;

public static class ParseHelper
{
    public static bool IsOperation(string text, out AttributeOperation operation)
    {
        operation = text switch
        {
            "min" => AttributeOperation.Min,
            "max" => AttributeOperation.Max,
            "avg" => AttributeOperation.Avg,
            "sum" => AttributeOperation.Sum,
            "count" => AttributeOperation.Count,
            _ => AttributeOperation.Get,
        };
        // Get also stands for unknown words, so the text decides: "get" gives true, "total" gives
        // false.
        return operation != AttributeOperation.Get || text == "get";
    }
}
