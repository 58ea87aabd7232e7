namespace Tarnwel;

/// <summary>The turrets that wait for the drone that brings iron, in the order in which they asked.</summary>
sealed class IronQueue
{
    readonly List<Turret> ironQueue = [];

    /// <summary>The turret that has waited longest, or null.</summary>
    public Turret First => HasIronRequest ? ironQueue[0] : null;

    public void RequestIron(Turret t)
    {
        if (t.Lives() && !ironQueue.Contains(t)) ironQueue.Add(t);
    }

    public bool HasIronRequest
    {
        get
        {
            DropStaleIron();
            return ironQueue.Count > 0;
        }
    }

    /// <summary>Returns the turret that has waited longest, and strikes it off; null if none waits.</summary>
    public Turret TakeIronRequest()
    {
        var first = First;
        if (first != null) ironQueue.RemoveAt(0);
        return first;
    }

    void DropStaleIron() => ironQueue.RemoveAll(static turret => !turret.Lives() || !turret.WantsIron);
}
