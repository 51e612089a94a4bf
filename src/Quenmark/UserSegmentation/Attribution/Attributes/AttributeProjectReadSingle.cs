/*
 * Takes the value from ReadValue at each access and leaves Read and Write empty, so nothing is
 * loaded or stored.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>An attribute whose value the game knows itself.</summary>
public abstract class AttributeProjectReadSingle<T>(string key) : AttributeSingle<T>(key) where T : notnull
{
    public override T Value
    {
        get => ReadValue;
        // SetValue still runs, but changes nothing.
        protected set { }
    }

    protected abstract T ReadValue { get; }

    protected override void Read()
    {
    }

    protected override void Write()
    {
    }
}
