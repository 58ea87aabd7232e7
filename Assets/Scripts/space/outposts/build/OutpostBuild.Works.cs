namespace Tarnwel;

// The builders print the five buildings. They are divided among the open fronts by the work that is left on each.
public partial class OutpostBuild
{
    /// <summary>The frame or the skin of one building, as a piece of work.</summary>
    sealed class Front(Print print, bool skin)
    {
        /// <summary>The building.</summary>
        public readonly Print P = print;
        public readonly bool Skin = skin;

        /// <summary>Numbers of builders: granted to this front, at work on it, and given a place there in this frame.</summary>
        public int Quota, Count, Placed;

        /// <summary>Rows still to do; 0 while nobody can work on this front.</summary>
        public int Work;

        /// <summary>Rows that are done.</summary>
        public float Rows => Skin ? P.SkinF : P.FrameF;
    }

    /// <summary>Pixels above their row at which builders fly who weld a frame, and who stretch a skin.</summary>
    const float WELDER_Y = 8, STRETCHER_Y = 12;

    /// <summary>Sparks per second at a builder who welds a frame, and at one who stretches a skin.</summary>
    const float WELDER_SPARKS = 21, STRETCHER_SPARKS = 4.8f;

    /// <summary>Sheets of the five buildings that the builders print.</summary>
    static readonly string[] GROWN = [BASE, "outpost_hut", "outpost_tower", "outpost_mast", "outpost_tank"];

    readonly List<Print> prints = [];

    /// <summary>Every front, and those that are open in this frame.</summary>
    readonly List<Front> frontPool = [], fronts = [];

    /// <summary>The builders that are ready for work.</summary>
    readonly List<Drone> free = [];

    void StartPrints()
    {
        foreach (string sheet in GROWN)
        {
            if (Print.Of(op, sheet) is not { } print) continue;
            prints.Add(print);
            frontPool.AddRange(new(print, skin: false), new(print, skin: true));
        }
    }

    Print PrintOf(string sheet)
    {
        foreach (var print in prints)
            if (print.Sheet == sheet) return print;
        return null;
    }

    /// <summary>Whether a building is finished; true also for a sheet that nobody prints.</summary>
    bool Grown(string sheet) => PrintOf(sheet)?.Done ?? true;

    /// <summary>Whether a pair flies with a part to a building that isn't finished, or waits there with it.</summary>
    bool Hanging()
    {
        foreach (var pair in pairs)
            if (pair is { Step: Step.Carry, Job.Chain: false } && !Grown(pair.Job.On)) return true;
        return false;
    }

    /// <summary>Divides the builders among the buildings, and lets these grow.</summary>
    void Works(float dt)
    {
        OpenFronts();
        Muster(dt);
        Allot();
        float pace = (Hanging() ? Math.Max(1, Cfg.hurry) : 1) * dt;
        foreach (var front in fronts)
        {
            if (front.Count == 0) continue;
            var print = front.P;
            float rate = Math.Max(front.Skin ? Cfg.skinRate : Cfg.frameRate, 0.01f);
            float rows = print.SkipEmpty(front.Rows + pace * rate * front.Count);
            if (front.Skin) print.SkinF = Math.Min(rows, print.SkinLimit);
            else print.FrameF = rows;
        }
        foreach (var print in prints)
            if (!print.Done) Grow(print);
        foreach (var builder in free) MoveBuilder(builder, dt);
    }

    /// <summary>Finds the fronts where work is possible. The outpost's own base is framed before anything else.</summary>
    void OpenFronts()
    {
        bool baseFramed = PrintOf(BASE)?.Framed ?? true;
        fronts.Clear();
        foreach (var front in frontPool)
        {
            var print = front.P;
            bool open = front.Skin ? print.SkinF < print.SkinLimit : !print.Framed && (baseFramed || print.Sheet == BASE);
            front.Work = open ? Math.Max(1, print.RowsLeft(front.Rows)) : 0;
            front.Quota = front.Count = front.Placed = 0;
            if (open) fronts.Add(front);
        }
    }

    /// <summary>Finds the builders that are ready. Drones with nothing to do hover about.</summary>
    void Muster(float dt)
    {
        free.Clear();
        foreach (var drone in drones)
            if (drone.Builder && Settled(drone)) free.Add(drone);
            else if (drone.Pair?.Job == null) Idle(drone, dt, home: drone.Pair is not { Tripped: true });
    }

    /// <summary>
    /// Divides the ready builders among the open fronts by the rows that are left there. If there are enough of them, each front
    /// gets at least one.
    /// </summary>
    void Allot()
    {
        // "spare" counts the builders still to be granted. It falls below 0 if the small fronts have taken too many.
        int total = 0, spare = free.Count;
        foreach (var front in fronts) total += front.Work;
        if (free.Count >= fronts.Count)
            foreach (var front in fronts)
            {
                front.Quota = Math.Max(1, front.Work * free.Count / total);
                spare -= front.Quota;
            }
        for (; spare > 0 && fronts.Count > 0; spare--) Most(static front => front.Work / (front.Quota + 1f)).Quota++;
        for (; spare < 0; spare++) Most(static front => front.Quota).Quota--;

        // Builders stay where they are while there is room for them.
        foreach (var builder in free)
            if (builder.Work is { } front && front.Count < front.Quota) front.Count++;
            else builder.Work = null;
        foreach (var builder in free)
            if (builder.Work == null && (builder.Work = fronts.Find(static front => front.Count < front.Quota)) is { } joined)
                joined.Count++;
    }

    /// <summary>Returns the front for which the given measure is greatest; of equals the first.</summary>
    Front Most(Func<Front, float> of)
    {
        var best = fronts[0];
        foreach (var front in fronts)
            if (of(front) > of(best)) best = front;
        return best;
    }

    void Grow(Print print)
    {
        print.Show(t);
        if (print.SkinF < print.H) return;
        print.Done = true;
        op.ShowLayer(print.Sheet);
        print.Discard();
        Log.Info(op.Line($"стройка — {print.Sheet} готов на {t:0.0} с"));
    }

    /// <summary>Moves a builder. A crew spreads along its row and sways slowly.</summary>
    void MoveBuilder(Drone builder, float dt)
    {
        if (builder.Work is not { } front)
        {
            Idle(builder, dt, home: false);
            return;
        }
        float place = front.Placed++ + 0.5f + 0.35f * Maths.Sin(0.9f * t + 2.1f * builder.Seed);
        var spot = front.P.Along(Math.Clamp(Maths.CeilInt(front.Rows) - 1, 0, front.P.H - 1), place / front.Count);
        Fly(builder, spot + new Vector2(0, 1 + (front.Skin ? STRETCHER_Y : WELDER_Y)), dt);
        if (SharedRandom.Chance((front.Skin ? STRETCHER_SPARKS : WELDER_SPARKS) * dt))
            Spark(new(builder.P.X + Vary(-2f, 2f), spot.Y + (front.Skin ? 0 : 1)));
    }
}
