namespace Tarnwel;

// The schedule of printing, which follows the calendar: each cell is done at a dawn.
public partial class PackWorkshop
{
    /// <summary>The cells (sections), numbered in the order in which they work, and the number of cells.</summary>
    const int FORGE = 1, PRESS = 2, FLASK = 3, CELLS = 3;

    /// <summary>What <see cref="Section"/> returns in place of a cell when the backpack is finished.</summary>
    const int PRINTED = 4;

    /// <summary>Seconds until a cell starts that a launch key has asked for.</summary>
    const float DEBUG_DELAY = 1.5f;

    /// <summary>Sound of each cell's work, and x of its machine.</summary>
    static readonly string[] WORK_SFX = ["workshop_work_forge", "workshop_work_press", "workshop_work_flask"];
    static readonly float[] MACHINE_X = [PackWorkshopKit.Weld.X, PackWorkshopKit.Ram.X, PackWorkshopKit.Bell.X];

    /// <summary>The sol (day) on which printing began, as a whole number and with its fraction.</summary>
    int wakeDay;
    float wakeSol;

    /// <summary>
    /// The cell that worked in the previous frame. It is 0 after a load, so that the cell at work goes on without being started
    /// again.
    /// </summary>
    int lastSection;

    /// <summary>Sols in which a backpack is printed.</summary>
    static int Days => Math.Max(1, Maths.RoundInt(Cfg.workshopDays));
    static float SolNow() => World.I.SolNow;

    /// <summary>The sol at which cell k is done; for 0, the one at which printing began.</summary>
    float Bound(int k) => k < 1 ? wakeSol : Math.Max(wakeSol, wakeDay + Maths.RoundInt(Days * k / (float)CELLS));

    /// <summary>
    /// Returns the cell that is at work now, or PRINTED, and its progress from 0 to 1. Only right in the phase Printing, as it
    /// goes by the calendar alone.
    /// </summary>
    public int Section(out float progress)
    {
        float now = SolNow();
        for (int cell = FORGE; cell <= CELLS; cell++)
        {
            float from = Bound(cell - 1), to = Bound(cell);
            if (now >= to) continue;
            progress = to > from ? Maths.Clamp01((now - from) / (to - from)) : 0;
            return cell;
        }
        progress = 1;
        return PRINTED;
    }

    void BeginPrinting(World w)
    {
        (State, wakeDay, wakeSol, lastSection) = (Phase.Printing, w.Day, SolNow(), FORGE);
        Log.Info($"{WHO}: печатает «{next.Title}», готово к рассвету сола {wakeDay + Days}");
        BeginStart(FORGE, delay: 0);
    }

    void TickPrinting(World w, float dt)
    {
        // The hour may have gone back while the hero was in space: the first cell would stand still until it comes again.
        if (SolNow() < wakeSol) wakeSol = wakeDay;
        int cell = Section(out _);
        if (cell >= PRINTED)
        {
            (State, startCell) = (Phase.Ready, 0);
            Log.Info($"{WHO}: рюкзак готов (сол {w.Day})");
            return;
        }
        if (lastSection != 0 && cell != lastSection) BeginStart(cell, delay: 0);
        lastSection = cell;
        if (startCell != 0 && (startT += dt) >= START_TIME) (startCell, workT) = (0, 0);
        if (startCell == 0 || startFired) Sfx.Hold(this, WORK_SFX[cell - 1], X + MACHINE_X[cell - 1]);
    }

    public PackWorkshopSave Capture() => new()
    {
        x = X, state = (int)SavedPhase, wakeDay = wakeDay, wakeSol = wakeSol, pack = (next ?? NextShape()).Title,
        // A workshop that is awake has had its first visitor.
        slowSeen = meet.Seen || State != Phase.Asleep,
    };

    /// <summary>
    /// The phase to save. A show that was interrupted begins again, but not if a hero wears the backpack already: he would get a
    /// second one.
    /// </summary>
    Phase SavedPhase => State switch
    {
        Phase.Waking => Phase.Asleep,
        Phase.Handing => hand.Served ? Phase.Spent : Phase.Ready,
        _ => State,
    };

    public void Restore(PackWorkshopSave s)
    {
        State = (Phase)s.state switch
        {
            Phase.Printing or Phase.Ready or Phase.Spent => (Phase)s.state,
            Phase.Handing => Phase.Ready,
            _ => Phase.Asleep,
        };
        (wakeDay, wakeSol, meet.Seen) = (s.wakeDay, s.wakeSol, s.state != (int)Phase.Asleep || s.slowSeen);
    }

    /// <summary>Finishes the backpack at once.</summary>
    public void DebugReady()
    {
        (meet.Seen, State) = (true, Phase.Ready);
        wakeSol = wakeDay = World.I.Lives() ? World.I.Day - Days : 0;
    }

    /// <summary>Sets the workshop to just before one of its cells starts to print.</summary>
    public void DebugCell(int cell)
    {
        cell = Math.Clamp(cell, FORGE, FLASK);
        (meet.Seen, State, lastSection) = (true, Phase.Printing, cell);
        wakeDay = World.I.Day - Maths.RoundInt(Days * (cell - 1) / (float)CELLS);
        wakeSol = cell == FORGE ? SolNow() : wakeDay;
        BeginStart(cell, DEBUG_DELAY);
    }
}
