namespace Tarnwel;

// A machine that was saved while it stretched, folded, turned round or put its tool away goes on with that.
public sealed partial class Rig
{
    /// <summary>Time at which the picture was last put together.</summary>
    float composedAt;

    /// <summary>Returns what the machine is in the middle of; null if that is nothing.</summary>
    public PoseSave Capture()
    {
        float now = composedAt, rest = idling ? Since(restAt) : 0, fold = parks ? parked : Folding(now);
        var s = new PoseSave
        {
            stretch = episodeLook ? 0 : rest, look = episodeLook ? rest : 0,
            fold = chassisFold != null && !moving && fold < 1 ? Rounded(fold) : 0,
            turn = Since(turnAt),
            tool = Math.Max(0, workTool == Tool.Hold && WorkFrame > 0 ? WorkFrame : Retracted(now)),
        };
        return s is { stretch: 0, look: 0, fold: 0, turn: 0, tool: 0 } ? null : s;
    }

    /// <summary>Returns the seconds since something began, and 0 if it doesn't go on.</summary>
    float Since(float time) => time == NEVER ? 0 : Math.Max(Rounded(composedAt - time), 0.01f);

    /// <summary>A rounded number is still the same after the next load.</summary>
    static float Rounded(float number) => MathF.Round(number, 2);

    /// <summary>Lets a machine stand and go on with what was saved; null if it was in the middle of nothing.</summary>
    public void Restore(PoseSave s, int facing)
    {
        (idling, Facing, lastFace, turnSeen) = (true, facing, facing, true);
        if (s == null) return;
        float now = composedAt = Clock;
        if (s.stretch > 0 || s.look > 0) (restAt, episodeLook) = (now - Math.Max(s.stretch, s.look), s.look > 0);
        if (s.fold > 0) (idleSince, parked, parkClock) = (now - s.fold * FOLD_TIME, s.fold, now);
        if (s.turn > 0) (turnFrom, turnAt) = (-facing, now - s.turn);
        if (s.tool > 0) (workTool, holdFrom, holdBackAt) = (Tool.Hold, s.tool, now);
    }
}
