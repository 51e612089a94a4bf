namespace QuenMark.Utils;

public enum JobPriority
{
    /// <summary>After the jobs that wait already.</summary>
    Default,

    /// <summary>Run before the others.</summary>
    High,

    /// <summary>At once. The running job is given up, unless it interrupted another one itself.</summary>
    Interrupt,
}
