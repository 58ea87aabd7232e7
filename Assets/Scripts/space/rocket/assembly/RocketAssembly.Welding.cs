namespace Tarnwel;

// Two arms weld each seam from its ends to the middle, one from above and one from below.
public partial class RocketAssembly
{
    /// <summary>Where a part has been joined to the one below it.</summary>
    sealed class Seam(float y)
    {
        /// <summary>Half the width of the widest seam, in pixels.</summary>
        public const int MAX_HALF = RocketShape.W / 2;

        /// <summary>Height of the seam in pixels above the tower's foot.</summary>
        public readonly float Y = y;

        /// <summary>Half the seam's width in pixels. It is measured from the part's picture; this is for a missing one.</summary>
        public float Half = 33;

        /// <summary>For each pixel from the rocket's left edge on, 1 when just welded and 0 when cold.</summary>
        public readonly float[] Heat = new float[2 * MAX_HALF + 1];
    }

    /// <summary>Seconds from a part's landing to its weld, and of a whole weld.</summary>
    const float WELD_DELAY = 0.6f, WELD_TIME = 9.6f;

    /// <summary>Seconds in which the rocket's lights come on after the last weld.</summary>
    const float LIGHTS_TIME = 0.8f;

    /// <summary>Heat that a seam loses per second.</summary>
    const float COOLING = 0.5f;

    /// <summary>Sparks per second at each torch.</summary>
    const float TORCH_SPARKS = 120;

    /// <summary>Pixels from a seam within which a torch heats it.</summary>
    const float TORCH_REACH = 2;

    /// <summary>Heights of the arms' cars above a seam while they weld it, in pixels.</summary>
    const float UPPER_CAR = 22, LOWER_CAR = -8;

    /// <summary>Pixels from the seam at which the torches wait before and after.</summary>
    const float POISE = 26;

    static readonly Color ARC = new(0.7f, 0.9f, 1, 0.8f);

    /// <summary>Each seam lies in the highest row of the upper part's plug, which is hidden in the part below.</summary>
    readonly Seam[] seams = [new(CmdSeat + CmdPlug - 1), new(NoseSeat + CmdPlug - 1)];
    readonly WeldingArm[] arms = [new(park: 230, fold: -1), new(park: 196, fold: 1)];

    /// <summary>How far the finished rocket's lights are on, 0 to 1.</summary>
    readonly Track lights = new();

    /// <summary>Second of "clock" at which the last weld that was asked for is over.</summary>
    float jobsEnd;

    /// <summary>Measures a seam's width in the part above it.</summary>
    /// <param name="row">Row of the part's picture, counted from below. An empty one measures as wide as the picture.</param>
    void MeasureSeam(int seam, Sprite module, int row)
    {
        if (module == null || Tex.Pixels(module, out int w, out int h) is not { } px || row >= h) return;
        int wide = CargoRopes.OpaqueWidth(px[(row * w)..((row + 1) * w)], w);
        if (wide > 1 && wide < w) seams[seam].Half = (wide - 1) / 2f - 1;
    }

    /// <summary>Folds the arms at once, and cools all seams.</summary>
    void ParkArms()
    {
        foreach (var arm in arms) arm.Park();
        foreach (var seam in seams) Array.Clear(seam.Heat);
        lights.Set(0);
        jobsEnd = 0;
    }

    /// <summary>Scripts both arms' movements for a seam, to begin after the last weld.</summary>
    void QueueWeld(int seam)
    {
        var (upper, lower, y, half) = (arms[0], arms[1], seams[seam].Y, seams[seam].Half);
        float t = Math.Max(jobsEnd, clock + WELD_DELAY);
        jobsEnd = t + WELD_TIME;

        // AX is the rocket's axis, and y the seam's height.
        //          from      until     x              y
        upper.Ride( t,        t + 1.6f,                y + UPPER_CAR);
        upper.Reach(t + 1.6f, t + 2.3f, AX - half + 6, y + POISE);
        upper.Reach(t + 2.3f, t + 2.8f, AX - half,     y);
        upper.Burn( t + 2.8f, t + 6.2f);
        upper.Reach(t + 2.9f, t + 6.2f, AX - 2,        y);
        upper.Reach(t + 6.4f, t + 7,    AX + 10,       y + POISE);

        lower.Ride( t,        t + 1.6f,                y + LOWER_CAR);
        lower.Reach(t + 1.8f, t + 2.5f, AX + half - 6, y - POISE);
        lower.Reach(t + 2.5f, t + 3,    AX + half,     y);
        lower.Burn( t + 3,    t + 6.2f);
        lower.Reach(t + 3.1f, t + 6.2f, AX + 2,        y);
        lower.Reach(t + 6.4f, t + 7,    AX + 10,       y - POISE);

        foreach (var arm in arms)
        {
            arm.Fold(t + 7, t + 7.8f);
            arm.RideHome(t + 7.8f, jobsEnd);
        }
    }

    /// <summary>Moves the arms and cools the seams; returns true while there is something to see.</summary>
    bool Weld(float dt)
    {
        bool alive = false;
        foreach (var seam in seams)
            foreach (ref float heat in seam.Heat.AsSpan())
                if (heat > 0) (heat, alive) = (heat - COOLING * dt, true);
        foreach (var arm in arms)
        {
            alive |= arm.Follow(clock) | arm.Welding;
            if (arm.Welding) Torch(arm.Tip, dt);
        }
        return alive;
    }

    /// <summary>Throws sparks at a burning torch, and heats the seam under it.</summary>
    void Torch(Vector2 tip, float dt)
    {
        for (int i = Fx.Count(TORCH_SPARKS * dt); i > 0; i--)
            sparks.Add(new(tip, Maths.Direction(Vary(0.2f, 2.9f)) * Vary(18, 60), Vary(0.25f, 0.7f)));
        Painter.I?.Glow(Root.Position + tip, Maths.Lerp(5, 9, Maths.Hash01(clock)), ARC, front.Order + 1);
        int middle = Maths.RoundInt(tip.X - AX);
        foreach (var seam in seams)
            for (int x = middle - 1; x <= middle + 1; x++)
                if (Math.Abs(tip.Y - seam.Y) < TORCH_REACH && Math.Abs(x) <= seam.Half) seam.Heat[x + Seam.MAX_HALF] = 1;
    }
}
