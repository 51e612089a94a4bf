namespace QuenMark.Utils.KilnData;

/// <summary>A value that tells its listeners of every assignment, also of one that changes nothing.</summary>
public sealed class Data<T>
{
    private T _value;

    public Data(T value)
    {
        _value = value;
        ReadInfo = new Read(this);
    }

    public event Action<T>? OnChange;

    /// <summary>For those who may look and listen, but not write.</summary>
    public Read ReadInfo { get; }

    public T Value
    {
        get => _value;
        set
        {
            _value = value;
            Notify();
        }
    }

    public static implicit operator T(Data<T> data) => data.Value;

    public void SetWithoutNotify(T value) => _value = value;

    public void Notify() => OnChange?.Invoke(_value);

    public override string ToString() => _value?.ToString() ?? "";

    public sealed class Read(Data<T> data)
    {
        public event Action<T> OnChange
        {
            add => data.OnChange += value;
            remove => data.OnChange -= value;
        }

        public T Value => data.Value;

        public static implicit operator T(Read read) => read.Value;

        public override string ToString() => data.ToString();
    }
}
