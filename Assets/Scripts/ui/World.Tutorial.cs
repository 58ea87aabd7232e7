namespace Tarnwel;

// A first party begins in a pen between two walls, in a sol that doesn't count.
public partial class World
{
    /// <summary>This world has a pen and a tutorial.</summary>
    [Party] public static bool Tutorial;

    public bool TutorialRunning;

    /// <summary>The sol before the first one.</summary>
    public bool ZeroSol;

    /// <summary>Pixels from the middle of a pen's wall outward to its pile.</summary>
    public const float PILE_AT = 40;

    /// <summary>Pixels that a wall of the pen keeps from other things, and from a cave to its sign.</summary>
    const float PEN_GAP = 8, SIGN_AT = 106;
    const int PEN_PASSES = 32;

    /// <summary>Seconds for which a walker has pressed into a pile, and until the log says so again.</summary>
    float skipT, skipLogT;

    /// <summary>Boosting into a pile for long enough brings all of them down. True when that has just happened.</summary>
    public bool SkipTick()
    {
        Protagonist touching = null;
        bool presses = false, faces = false;
        foreach (var walker in Walkers())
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

    public void EndTutorial(string why)
    {
        TutorialRunning = false;
        SaveGame.TutorialPassed();
        Log.Info($"Обучение пройдено: {why}; время пойдёт с утра");
    }

    /// <summary>Its wall stands and its pile doesn't. Side 0 is the left one, 1 the right one.</summary>
    public bool PenOpen(int i) =>
        PenWalls[i].Lives() && PenWalls[i].Level >= 1 && Blockade.Behind(PenWalls[i]) is null or { Open: true };

    /// <summary>Between the far ends of the two piles; nowhere in a world without a pen.</summary>
    public static bool InPen(float x) => PenLo < x && x < PenHi;

    /// <summary>Where a pen's wall finds room, with a pile of such a width before it.</summary>
    public float PenWallSpot(int side, float edge, float pile)
    {
        float gap = CLEARANCE + PEN_GAP, x = edge + side * (gap + Wall.HALF_W);
        for (int i = 0; i < PEN_PASSES; i++)
        {
            float inner = x - side * (Wall.HALF_W + gap), outer = x + side * (PILE_AT + pile + gap), next = x;
            foreach (var (lo, hi, owner) in keySpans)
                if (owner.Lives() && Math.Min(inner, outer) < hi && Math.Max(inner, outer) > lo)
                    next = side < 0 ? Math.Min(next, lo - gap - Wall.HALF_W) : Math.Max(next, hi + gap + Wall.HALF_W);
            if (next == x) break;
            x = next;
        }
        return Maths.Round(x);
    }

    /// <summary>Beyond the first cave of each side.</summary>
    public void PlaceCaveSigns()
    {
        for (int side = -1; side <= 1; side += 2)
            if (Caves.Find(cave => cave.Lives() && Maths.Near(cave.X, side * CaveAt(1))) is { } cave)
                CaveSign.Create(Stage, side, cave, cave.X + side * SIGN_AT);
    }
}
