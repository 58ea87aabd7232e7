namespace Tarnwel;

/// <summary>
/// Teaches a new player in the pen around his base: his first wall goes up, the pile behind it comes down, and he is free.
/// </summary>
public sealed class TrainingPen(World w)
{
    /// <summary>Seconds after which the pile behind a finished wall falls by itself, if no builder's beam was faster.</summary>
    const float PEN_SELF_FALL = 2;

    // These two have an entry for each side, the left one first.

    /// <summary>
    /// Whether the side's way opens for good, even if its pile has yet to fall: its wall has stood, or the tutorial was skipped.
    /// </summary>
    readonly bool[] penOpened = new bool[2];

    /// <summary>Seconds for which the side's pile has stood behind its finished wall.</summary>
    readonly float[] penIdle = new float[2];

    /// <summary>Seconds for which a walker has boosted into a pile without a break.</summary>
    float skipT;

    /// <summary>Seconds until the log may tell of such a walker again.</summary>
    float skipLogT;

    public void TutorialTick(float delta)
    {
        if (!World.Tutorial) return;
        for (int i = 0; i < 2; i++) WatchPenWall(i, delta);
        if (!w.TutorialRunning || SkipTick()) return;
        var (left, right) = (w.PenWalls[0], w.PenWalls[1]);
        if (!left.Lives() && !right.Lives())
        {
            EndTutorial("загона нет");
            return;
        }
        if (left.Lives() && right.Lives())
        {
            if (Worked(left)) Give(right);
            if (Worked(right)) Give(left);
        }
        if (PenOpen(0)) EndTutorial("слева рухнул завал");
        else if (PenOpen(1)) EndTutorial("справа рухнул завал");
    }

    void WatchPenWall(int i, float delta)
    {
        var wall = w.PenWalls[i];
        if (!wall.Lives() || wall.Level <= 0) return;
        if (!penOpened[i])
        {
            penOpened[i] = true;
            Log.Info($"Обучение: {(i == 0 ? "левая" : "правая")} нулевая стена встала — проход открыт навсегда");
        }
        var pile = Blockade.Behind(wall);
        if (!pile.Lives() || pile.Falling) return;
        penIdle[i] += delta;
        if (penIdle[i] < PEN_SELF_FALL) return;
        pile.Fall();
        Log.Info($"Обучение: завал {(i == 0 ? "слева" : "справа")} без луча рухнул сам");
    }

    /// <summary>Whether a robot works at the pile behind a wall, or the pile already falls.</summary>
    static bool Worked(Wall wall) => Blockade.Behind(wall) is { } pile && (pile.Taken || pile.Falling);

    /// <summary>Orders the second wall for free: one way out is enough to learn it.</summary>
    static void Give(Wall wall)
    {
        if (wall.Level == 0 && !wall.Pending && wall.Order())
            Log.Info($"Обучение: {(wall.Side < 0 ? "левая" : "правая")} нулевая стена оплатилась сама");
    }

    /// <summary>Whether the side's wall stands and its pile doesn't.</summary>
    bool PenOpen(int i) =>
        w.PenWalls[i].Lives() && w.PenWalls[i].Level >= 1 && Blockade.Behind(w.PenWalls[i]) is null or { Open: true };

    /// <summary>Brings all piles down once a walker has boosted into one for long enough; returns true when it does.</summary>
    bool SkipTick()
    {
        Protagonist touching = null;
        bool presses = false, faces = false;
        foreach (var walker in w.Walkers())
        {
            if (!walker.Machine || Blockade.Nosed(walker.X) is not { } pile) continue;
            (touching, faces) = (walker, walker.Facing == pile.Side);
            presses = faces && walker.Boosting;
            if (presses) break;
        }
        skipT = presses ? skipT + Time.Delta : 0;
        if (touching != null) LogSkip(touching.Boosting, faces);
        if (skipT < GameConfig.I.game.skipTime) return false;

        foreach (var pile in Blockade.All) pile.Fall();
        Array.Fill(penOpened, true);
        skipT = 0;
        EndTutorial("тайный пропуск — буст в завал");
        return true;
    }

    void LogSkip(bool boosting, bool faces)
    {
        skipLogT -= Time.Delta;
        if (skipLogT > 0) return;
        skipLogT = 1;
        string boost = boosting ? "да" : "нет", nose = faces ? "к куче" : "прочь";
        Log.Info(FormattableString.Invariant($"Обучение: носом в завал — буст {boost}, морда {nose}, давит {skipT:0.0} с"));
    }

    void EndTutorial(string why)
    {
        w.TutorialRunning = false;
        SaveGame.TutorialPassed();
        Log.Info($"Обучение пройдено: {why}; время пойдёт с утра");
    }

    public TrainingSave Capture()
    {
        for (int i = 0; i < 2; i++) penOpened[i] |= w.PenWalls[i].Lives() && w.PenWalls[i].Level > 0;
        CaveSign left = CaveSign.Of(side: -1), right = CaveSign.Of(side: 1);
        return new()
        {
            on = World.Tutorial, running = w.TutorialRunning && !penOpened[0] && !penOpened[1],
            penOpenLeft = penOpened[0], penOpenRight = penOpened[1],
            signVisitsLeft = left.Lives() ? left.Visits : 0, signVisitsRight = right.Lives() ? right.Visits : 0,
            signStateLeft = left.Lives() ? (int)left.Now : 0, signStateRight = right.Lives() ? (int)right.Now : 0,
        };
    }

    public void Restore(TrainingSave t)
    {
        (penOpened[0], penOpened[1]) = (t.penOpenLeft, t.penOpenRight);
        CaveSign.Restore(side: -1, t.signVisitsLeft, (CaveSign.State)t.signStateLeft);
        CaveSign.Restore(side: 1, t.signVisitsRight, (CaveSign.State)t.signStateRight);
        foreach (var pile in Blockade.All.ToArray())
            if (pile.Lives() && !pile.Gone && penOpened[pile.Side < 0 ? 0 : 1]) pile.Clear();
        // The party may have been saved when one wall stood, but before the other was given.
        if (w.ZeroSol && penOpened[0] != penOpened[1] && w.PenWalls[penOpened[0] ? 1 : 0].Alive() is { } other) Give(other);
    }
}
