namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>Lives for one run of the game.</summary>
public class IntegerTemporaryAttribute : IntegerAttribute
{
    public IntegerTemporaryAttribute(string key, int initialValue) : base(key) => Value = initialValue;

    protected override void Read()
    {
    }

    protected override void Write()
    {
    }
}
