namespace Tarnwel.Engine;

/// <summary>What all keyboards, all mice and so on have in common: a list of them and the one used last.</summary>
public abstract class InputDeviceKind<T> : InputDevice where T : InputDeviceKind<T>
{
    // Both hold the connected devices of this kind: "all" in the order of their first connection, so that a pad which sleeps and
    // wakes keeps its place; "byUse" with the one used last at the end.
    static readonly List<T> all = [], byUse = [];

    /// <summary>Number of devices of this kind that have ever been connected.</summary>
    static int met;

    /// <summary>How many devices of this kind had been connected before this one; −1 until it is connected.</summary>
    int before = -1;

    private protected InputDeviceKind(string name) : base(name) { }

    /// <summary>The device of this kind that was used last; null if there is none.</summary>
    public static T? Current { get; private set; }

    /// <summary>All connected devices of this kind, in the order of their first connection.</summary>
    public static IReadOnlyList<T> All => all;

    public override void MakeCurrent()
    {
        if (!Connected) return;
        Devices.LastUsed = this;
        if (Current == this) return;
        byUse.Remove((T)this);
        byUse.Add((T)this);
        Current = (T)this;
    }

    internal override void Join()
    {
        base.Join();
        if (before < 0) before = met++;
        all.Insert(all.Count(other => other.before < before), (T)this);
        byUse.Insert(0, (T)this);
        Current = byUse[^1];
    }

    internal override void Leave()
    {
        base.Leave();
        all.Remove((T)this);
        byUse.Remove((T)this);
        Current = byUse.Count > 0 ? byUse[^1] : null;
    }
}
