namespace Tarnwel.Art;

/// <summary>
/// What lies and grows on the plinth: the drift that buries the ruin and is dug away, dry creepers that lose pixel after pixel
/// with it, and the moss that comes once there is oxygen. All stand on the plinth's foot; the drift is wider than the plinth.
/// </summary>
static class HeartOvergrowth
{
    const int Wide = 200, Frames = 16;

    public static readonly Sheet
        Sand = Drift("plinth_sand", Ramp.Dust), DesertSand = Drift("plinth_sand_desert", DesertRamps.Sand),
        Snow = Drift("plinth_sand_winter", WinterRamps.Drift),
        Turf = Drift("plinth_sand_islands", IslandsRamps.Turf), Rubble = Drift("plinth_sand_megapolis", MegapolisRamps.Concrete),
        Creepers = new("plinth_overgrowth", Wide, 60, Frames, foot: (Wide / 2, 0),
            (c, frame) => PaintCreepers(c, gone: frame / (Frames - 1f)), outlined: false),
        Moss = new("plinth_moss", Wide, 40, Frames, foot: (Wide / 2, 0), (c, frame) => PaintMoss(c, grown: frame / (Frames - 1f)),
            outlined: false);

    static Sheet Drift(string name, Ramp ramp) => new(name, Wide + 60, 40, Frames, foot: (Wide / 2 + 30, 2),
        (c, frame) => PaintDrift(c, ramp, dug: frame / (Frames - 1f)), outlined: false);

    /// <summary>Height of the drift at x. It sinks first at the three places where the diggers stand.</summary>
    static float Height(int x, float dug)
    {
        // 1 in the middle, and 0 at the ends of the drift.
        float ends = Noise.Ease(Math.Clamp((126 - MathF.Abs(x)) / 46f, 0, 1));
        // 1 where the drift is low, so that the heart and the display with the price look out of it.
        float free = Noise.Ease(Math.Clamp((34 - x) / 40f, 0, 1)) * Noise.Ease(Math.Clamp((x + 112) / 22f, 0, 1));
        float drift = ends * (7 + Noise.At(x * .03f, 0, seed: 111) * 15 + Noise.At(x * .11f, 0, seed: 112) * 3)
            * (1 - .66f * free);
        // Distance from the nearest digger; 1 is 40 pixels.
        float fromDigger = new[] { -40, 10, 56 }.Min(at => MathF.Abs(x - at)) / 40f;
        return drift * Math.Clamp(1.08f - dug * (1.9f - Math.Min(fromDigger, .8f)), 0, 1);
    }

    /// <summary>Paints the drift. dug: how much of it has been dug away, 0 to 1.</summary>
    static void PaintDrift(Canvas c, Ramp ramp, float dug)
    {
        if (dug >= 1) return;
        for (int x = -128; x < 128; x++)
        {
            float high = Height(x, dug);
            for (int y = 0; y < high; y++)
            {
                // Light falls in at a slant, so a crest throws its shade down and to the right.
                int from = x - (int)((high - y) * .9f);
                float depth = high - y, slope = Height(from + 3, dug) - Height(from - 3, dug);
                int tone = depth < 1.2f ? 4 : depth < 2.6f ? 3
                    : slope + Noise.At(x * .12f, y * .4f, seed: 113) * 1.6f < -.7f ? 1 : 2;
                if (tone == 2 && Noise.At(x * .07f + y * .05f, y * .45f, seed: 110) > .74f) tone = 3;
                c.Dot(x, y, ramp, tone);
            }
        }
    }

    /// <summary>Vines and tufts on the wreck. They go pixel by pixel, the higher ones a little sooner.</summary>
    static void PaintCreepers(Canvas c, float gone)
    {
        if (gone >= 1) return;
        for (int vine = 0; vine < 46; vine++) Vine(c, vine, gone);
        for (int tuft = 0; tuft < 30; tuft++) Tuft(c, tuft, gone);
    }

    /// <summary>
    /// Whether nothing may grow at x. The bed and the price's display stay free: only the living shoot is green here, and it must
    /// be seen.
    /// </summary>
    static bool Bare(int x) => x is > -92 and < 34 && x is not (> -24 and < -16 or > 18 and < 30);

    /// <summary>A winding stem that hangs down from the wreck's upper edge, with leaves to both sides.</summary>
    static void Vine(Canvas c, int vine, float gone)
    {
        int x = (int)((Noise.Roll(vine, 0, seed: 114) - .5f) * 184),
            top = HeartRuin.Top(x) + (int)(Noise.Roll(vine, 1, seed: 114) * 4) - 2;
        if (Bare(x)) return;
        int length = Math.Min(8 + (int)(Noise.Roll(vine, 2, seed: 114) * 17), top - 1);
        for (int i = 0; i < length; i++)
        {
            int stem = x + (int)MathF.Round(MathF.Sin(i * .45f + vine) * 1.6f), y = top - i;
            Leaf(c, stem, y, gone, Ramp.Olive, 1 + i % 2);
            if (Noise.Hash(vine, i, seed: 115) > .45f)
                Leaf(c, stem + (i % 2 * 2 - 1), y, gone, HeartRamps.Straw, 1 + (int)(Noise.Hash(vine, i, seed: 116) * 2.4f));
        }
    }

    /// <summary>Five blades that stand on the wreck and part at their tips.</summary>
    static void Tuft(Canvas c, int tuft, float gone)
    {
        int x = (int)((Noise.Roll(tuft, 0, seed: 117) - .5f) * 186), low = HeartRuin.Top(x);
        if (Bare(x)) return;
        for (int blade = -2; blade <= 2; blade++)
            for (int y = 0; y < 3 + Noise.Hash(tuft, blade, seed: 118) * 6; y++)
            {
                bool tip = y > 3;
                int tone = tip ? 3 : 1 + (int)(Noise.Hash(x + blade, y, seed: 122) * 1.9f);
                Leaf(c, x + blade + (tip ? Math.Sign(blade) : 0), low + y - 1, gone, HeartRamps.Straw, tone);
            }
    }

    static void Leaf(Canvas c, int x, int y, float gone, Ramp ramp, int tone)
    {
        if (Noise.Hash(x, y, seed: 119) * .8f + .2f * (1 - y / 40f) >= gone) c.Dot(x, y, ramp, tone);
    }

    /// <summary>
    /// The moss. It starts on the ledges and creeps down the plates, but leaves the heart and the displays clear.
    /// </summary>
    static void PaintMoss(Canvas c, float grown)
    {
        if (grown <= 0) return;
        var body = c.Layer();
        HeartPlinth.Paint(body);
        body.Repaint((_, _, ramp) => ramp == Ramp.Rubber || ramp == Ramp.Soil || ramp.Kind == Kind.Lamp ? null : ramp);
        for (int x = -100; x < 100; x++)
            for (int y = 0; y < 32; y++)
            {
                if (MathF.Abs(x) <= 12 || !Covered(x, y, grown) || body.Cell(x + Wide / 2, y, out _) == null) continue;
                bool top = !Covered(x, y + 1, grown) || body.Cell(x + Wide / 2, y + 1, out _) == null;
                int tone = top ? 3 : !Covered(x, y - 1, grown) ? 1 : Noise.Hash(x, y, seed: 124) > .72f ? 3 : 2;
                c.Dot(x, y, Ramp.Leaf, Noise.At(x * .2f, y * .3f, seed: 125) > .6f ? tone - 1 : tone);
            }
    }

    /// <summary>Whether moss has grown over a pixel. grown: 0 to 1.</summary>
    static bool Covered(int x, int y, float grown)
    {
        float ledge = y >= 26 ? .5f : y is >= 20 and < 23 ? .34f : y < 5 ? .3f : 0;
        return Noise.At(x * .13f, y * .2f, seed: 120) * .75f + Noise.Hash(x, y, seed: 121) * .12f + ledge > 1.22f - grown * .76f;
    }
}
