namespace Tarnwel;

// Sounds at the cabin of the walker on legs: the canopy hums, and boots ring on the rungs as the pilot climbs down.
public sealed partial class LegsCabin
{
    /// <summary>A boot lands when the pilot comes to rest after sinking by STEP_DROP pixels within STEP_LOOK frames.</summary>
    const int STEP_LOOK = 4;
    const float STEP_DROP = 3;

    /// <summary>
    /// canopyPrev: number of the drawing that the canopy showed before; −1 at first. canopyDir: whether it last opened (1) or
    /// closed (−1); 0 at first.
    /// </summary>
    int canopyPrev = -1, canopyDir;

    /// <summary>Number of the frame up to which the boots have been heard.</summary>
    int stepFrame = -1;

    /// <summary>Shows the canopy. It hums whenever it begins to open or to close; one clip serves for both.</summary>
    void MoveCanopy(Spot s, int drawing)
    {
        drawing = Math.Max(0, drawing);
        ShowCanopy(s, drawing);
        int dir = canopyPrev < 0 ? 0 : Math.Sign(drawing - canopyPrev);
        canopyPrev = drawing;
        if (dir == 0 || dir == canopyDir) return;
        canopyDir = dir;
        Sfx.At("hero_canopy_close", s.X, y: 0);
    }

    /// <summary>Plays a step for each boot that has landed since the last call, up to a frame of the scene "down".</summary>
    void PlayFootfalls(Spot s, int upTo)
    {
        if (stepFrame < 0 || stepFrame > upTo) stepFrame = OUT_FROM - 1;
        for (int frame = Math.Max(stepFrame + 1, OUT_FROM + STEP_LOOK); frame <= Math.Min(upTo, OUT_TO - 1); frame++)
        {
            float y = Height(frame);
            if (y < Height(frame - 1) && y <= Height(frame + 1) && Height(frame - STEP_LOOK) - y >= STEP_DROP)
                Sfx.At(y <= 0 ? "astro_ladder_land" : "astro_walker_step", PilotX(s, down, frame), y);
        }
        stepFrame = upTo;
    }

    /// <summary>Returns the height of the pilot on his way down; NaN while he isn't seen.</summary>
    static float Height(int frame) => down.Astro[frame] < 0 ? float.NaN : down.Y[down.Astro[frame]];
}
