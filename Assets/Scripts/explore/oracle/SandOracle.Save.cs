namespace Tarnwel;

// Saves and restores the oracle, and puts it into a state at once.
public sealed partial class SandOracle
{
    /// <summary>Returns the oracle's record. A hand-out begins again, unless the hero already has the backpack.</summary>
    public SandOracleSave Capture() => new()
    {
        x = X, wokeAt = wokeAt, wakeDay = wakeDay, wakeSol = wakeSol, slowSeen = State != Phase.Asleep || meet.Seen,
        state = (int)(State != Phase.Handing ? State : hand.Served ? Phase.Spent : Phase.Awake),
    };

    /// <summary>Restores the oracle. One that was rising comes back standing.</summary>
    public void Restore(SandOracleSave s)
    {
        if (s == null) return;
        meet.Seen = s.slowSeen || s.state != (int)Phase.Asleep;
        if (s.state == (int)Phase.Asleep) return;
        (wakeDay, wakeSol, counting) = (s.wakeDay, s.wakeSol, true);
        SetAwake(s.wokeAt);
        if (s.state == (int)Phase.Spent) SetSpent();
    }

    /// <summary>
    /// Puts the oracle up at once; "at" is the world time that counts as its waking. Its three sols begin now, unless they have
    /// begun already.
    /// </summary>
    public void SetAwake(float at)
    {
        (State, wokeAt, eyeOpened) = (Phase.Awake, at, true);
        if (!counting && World.I.Lives()) StartCount();
        Redraw();
    }

    /// <summary>
    /// Buries the oracle. It also forgets its backpack: the hero may wear a better one by the time he wakes it.
    /// </summary>
    public void SetAsleep()
    {
        (State, wokeAt, wakeSol, counting, quake, eyeOpened, target) = (Phase.Asleep, -1, -1, false, 0, false, null);
        Redraw();
    }

    /// <summary>Puts the oracle up with its sand run through.</summary>
    public void SetReady()
    {
        if (!World.I.Lives()) return;
        wakeSol = wakeDay = World.I.Day - Days;
        counting = meet.Seen = true;
        SetAwake(WorldTime.Now);
    }

    /// <summary>Puts the oracle into the state after its gift, with its glasses broken.</summary>
    void SetSpent()
    {
        (State, coolT0, apexLanded) = (Phase.Spent, -1, true);
        Array.Fill(broken, true);
        Redraw();
    }

    void Redraw()
    {
        if (rise == null) return;
        Pose();
        MovePupil(hero: null, dt: 0);
        ShowTablos(TickTotal);
        TurnGlasses(dt: 0, heard: false);
    }
}
