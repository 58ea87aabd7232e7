namespace Tarnwel;

// The oracle in a saved party, and put into a state at once.
public sealed partial class SandOracle
{
    /// <summary>A hand-out begins again, unless the hero already has the backpack.</summary>
    public SandOracleSave Capture() => new()
    {
        x = X, wokeAt = wokeAt, wakeDay = wakeDay, wakeSol = wakeSol, slowSeen = State != Phase.Asleep || meet.Seen,
        state = (int)(State != Phase.Handing ? State : hand.Served ? Phase.Spent : Phase.Awake),
    };

    /// <summary>One that was rising comes back standing.</summary>
    public void Restore(SandOracleSave s)
    {
        if (s == null) return;
        meet.Seen = s.slowSeen || s.state != (int)Phase.Asleep;
        if (s.state == (int)Phase.Asleep) return;
        (wakeDay, wakeSol, counting) = (s.wakeDay, s.wakeSol, true);
        SetAwake(s.wokeAt);
        if (s.state == (int)Phase.Spent) SetSpent();
    }

    /// <summary>It woke at this moment of the world's time, and stands at once.</summary>
    public void SetAwake(float at)
    {
        (State, wokeAt, eyeOpened) = (Phase.Awake, at, true);
        if (!counting && World.I.Lives()) StartCount();
        Redraw();
    }

    /// <summary>It also forgets its backpack: the hero may wear a better one by the time he wakes it.</summary>
    public void SetAsleep()
    {
        (State, wokeAt, wakeSol, counting, quake, eyeOpened, target) = (Phase.Asleep, -1, -1, false, 0, false, null);
        Redraw();
    }

    /// <summary>Awake, its sand run through.</summary>
    public void SetReady()
    {
        if (!World.I.Lives()) return;
        wakeSol = wakeDay = World.I.Day - Days;
        counting = meet.Seen = true;
        SetAwake(WorldTime.Now);
    }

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
        MovePupil(null, 0);
        ShowTablos(TickTotal);
        TurnGlasses(0, heard: false);
    }
}
