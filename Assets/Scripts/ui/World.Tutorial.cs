namespace Tarnwel;

// A first party begins in a pen between two walls, in a sol that doesn't count.
public partial class World
{
    /// <summary>This world has a pen and a tutorial.</summary>
    [Party] public static bool Tutorial;

    public bool TutorialRunning;

    /// <summary>The sol before the first one.</summary>
    public bool ZeroSol;

    /// <summary>True when the player has skipped it.</summary>
    [Unbuilt] public bool SkipTick() => false;
    [Unbuilt] public void EndTutorial(string why) { }

    /// <summary>Side 0 is the left one, 1 the right one.</summary>
    [Unbuilt] public bool PenOpen(int i) => false;

    /// <summary>A wall of the pen keeps so far from other things, and its pile lies so far before it.</summary>
    const float PEN_GAP = 8, PILE_AT = 40, SIGN_AT = 106;
    const int PEN_PASSES = 32;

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
