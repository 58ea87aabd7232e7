namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Places that are surveyed again in each tick.</summary>
    const int ATLAS_PER_TICK = 32;

    /// <summary>Least pixels from a small thing to the middle of others.</summary>
    const float SMALL_GAP = 60;

    /// <summary>Pixels between two places that are tried.</summary>
    const float SMALL_STEP = 10;

    /// <summary>Index of the survey that is being refreshed, and of the next place in it.</summary>
    int atlasAt, atlasCursor;

    /// <summary>The tick in which that last went on.</summary>
    int atlasTick;

    /// <summary>Keeps the survey of free places fresh, a few places each tick.</summary>
    public void TickSpotAtlas()
    {
        if (atlasOrder.Count == 0 || atlasTick == Dice.Tick) return;
        atlasTick = Dice.Tick;
        for (int left = ATLAS_PER_TICK; left > 0; left--)
        {
            var atlas = atlasOrder[atlasAt];
            int i = atlasCursor / 2, side = atlasCursor % 2 == 0 ? -1 : 1;
            atlas.Of(side)[i] = SpotLevel(atlas, i * atlas.Step * side);
            if (++atlasCursor < 2 * atlas.Left.Length) continue;
            (atlasCursor, atlasAt) = (0, (atlasAt + 1) % atlasOrder.Count);
        }
    }

    /// <summary>
    /// A free place between "near" and "far" pixels from the middle, on one side or (0) on both; NaN if there is none. If only
    /// the caller's test has refused a good place, no worse one is taken: it is better to wait.
    /// </summary>
    public float SpotWithin(float near, float far, int side, float half, string kind, Func<float, bool> ok = null,
        int[] passes = null)
    {
        int[] sides = side < 0 ? [-1] : side > 0 ? [1] : [-1, 1];
        var atlas = Atlas(kind, half, SMALL_GAP, SMALL_STEP, true);
        foreach (int pass in passes ?? STRICT_PASSES)
        {
            float x = atlas != null
                ? AtlasPick(atlas, sides, near, far, pass, ok, Dice.Range, out bool refused)
                : ScanWithin(sides, near, far, half, kind, pass, ok, out refused);
            if (!float.IsNaN(x)) return ClampToStage(x);
            if (refused) break;
        }
        return float.NaN;
    }

    float ScanWithin(int[] sides, float near, float far, float half, string kind, int pass,
        Func<float, bool> ok, out bool refused)
    {
        refused = false;
        var places = new List<float>();
        for (float d = near; d <= far; d += SMALL_STEP)
            foreach (int side in sides)
            {
                float x = d * side;
                if (!GroundFree(x, SMALL_GAP, half) || !SpotPass(pass, kind, x, half)) continue;
                if (ok == null || ok(x)) places.Add(x);
                else refused = true;
            }
        return places.Count == 0 ? float.NaN : places[Dice.Range(0, places.Count)];
    }
}
