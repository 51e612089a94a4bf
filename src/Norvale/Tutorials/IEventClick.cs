namespace Norvale.Tutorials;

/// <summary>Something whose click a tutorial can wait for.</summary>
public interface IEventClick
{
    event Action? EventClick;
}
