using Kiln;

namespace QuenMark.Utils;

/// <summary>A toggle that stands for a value, and tells it when it is switched on.</summary>
public abstract class BaseFilterComponent<T>(T filterType) : Toggle
{
    private Action<T>? _onFilterSelected;

    public bool IsSelected => IsOn;

    public T GetFilterType() => filterType;

    public void Subscribe(Action<T> onFilterSelected)
    {
        Unsubscribe();
        _onFilterSelected = onFilterSelected;
        Changed += OnFilterSelect;
    }

    public virtual void Unsubscribe()
    {
        _onFilterSelected = null;
        Changed -= OnFilterSelect;
    }

    /// <summary>Its listeners hear it in any case, and a change twice.</summary>
    public void SetSelect(bool isSelected)
    {
        if (IsOn != isSelected)
        {
            IsOn = isSelected;
            Tell();
        }
        Tell();
    }

    /// <summary>The tab that is open is the one that cannot be clicked, so true switches it off.</summary>
    public void SetInteractable(bool isInteractable) => IsInteractable = !isInteractable;

    public void OnFilterSelect(bool isSelected)
    {
        if (isSelected)
        {
            _onFilterSelected?.Invoke(filterType);
        }
    }
}
