/*
 * Carries a pair of bounds as an immutable value that compares by content.
 */
namespace QuenMark.Utils.KilnData;

public readonly record struct MinMaxData(float Min, float Max);
