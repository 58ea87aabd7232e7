namespace Tarnwel;

// The stalk with its studs and leaves, and the stump that is left of it. What swell, drink and flash are, WeedArt.cs tells.
public static partial class WeedArt
{
    /// <summary>A cut across the stalk.</summary>
    /// <param name="Index">Index of the spine's point at which it lies.</param>
    /// <param name="S">How far up the stalk it lies, 0 to 1.</param>
    /// <param name="Phase">How far up its segment it lies, 0 to 1.</param>
    /// <param name="Half">Half its width in pixels.</param>
    /// <param name="Tilt">Light that the skin loses where the swelling makes it face down; negative where it faces up.</param>
    readonly record struct Slice(int Index, float S, float Phase, float Half, float Tilt);

    /// <summary>Paints the stalk, with studs and leaves at its joints.</summary>
    /// <param name="burst">How wide the torn seam gapes; 0 without a seam. A torn stalk never has leaves.</param>
    /// <param name="bare">Whether the stalk has no leaves.</param>
    public static void Body(IPut cv, Spine spine, float swell, float drink, float flash, float burst, bool bare)
    {
        Outline(cv, spine, swell);
        for (int i = 0; i <= SPINE_N; i++)
        {
            float s = (float)i / SPINE_N, p = Phase(s);
            Slice slice = new(i, s, p, HalfAt(s, swell), Tilt: Maths.Cos(Maths.PI * p) * 0.3f * swell * Bulge(p));
            var normal = Maths.Direction(-spine.A[i]);
            for (int reach = (int)(2 * slice.Half), j = -reach; j <= reach; j++)
                cv.Put(spine.Points[i] + normal * (j / 2f), Flashed(Skin(slice, j, drink, burst), flash));
        }
        for (int joint = 1; joint < SEGS; joint++) Studs(cv, spine, (float)joint / SEGS, swell, drink);
        if (burst > 0 || bare) return;
        for (int joint = 1; joint < SEGS; joint++) Leaves(cv, spine, joint, swell, drink, flash);
    }

    /// <summary>Paints a dark outline, without which a dry stalk is lost in front of a dusty backdrop.</summary>
    static void Outline(IPut cv, Spine spine, float swell)
    {
        for (int i = 0; i <= SPINE_N; i++)
        {
            var aside = Maths.Direction(-spine.A[i]) * ((int)(2 * HalfAt((float)i / SPINE_N, swell)) / 2f + 1);
            cv.Put(spine.Points[i] + aside, OUTLINE);
            cv.Put(spine.Points[i] - aside, OUTLINE);
        }
    }

    /// <summary>Returns the colour j half pixels beside the centre line: a lit cylinder, grooved and speckled.</summary>
    static Color32 Skin(in Slice slice, int j, float drink, float burst)
    {
        // From −1 at one edge of the stalk to 1 at the other.
        float across = j / 2f / slice.Half, p = slice.Phase;
        bool torn = burst > 0 && slice.Half > 3 && Math.Abs(Maths.Sin(37 * slice.S) * 0.15f + across) < 0.2f * burst;
        if (torn) return S_LUSH[Math.Abs(across) < 0.08f * burst ? 3 : 2];

        float lit = 0.55f * MathF.Sqrt(Math.Max(1 - across * across, 0)) - 0.65f * across - slice.Tilt;
        bool ring = p < 0.09f, speck = p is (> 0.9f or < 0.22f) && Hash(slice.Index / 2, j + 40, 7) > 0.88f;
        if (ring || speck) return Pal(S_PALE, S_LUSH, drink, p < 0.03f ? 0 : lit < 0.4f ? 1 : 2);

        int tone = ToneOf(lit);
        bool groove = slice.Half > 2 && Math.Abs(Maths.Sin(3.5f * Maths.Asin(Math.Clamp(across, -1, 1)))) < 0.2f;
        if (groove) tone = Math.Max(tone - 1, 0);
        float speckle = Hash(slice.Index / 2, j + 40, 1);
        return Pal(G_PALE, G_LUSH, drink, Math.Clamp(tone + (speckle < 0.13f ? -1 : speckle > 0.95f ? 1 : 0), 0, 3));
    }

    static void Studs(IPut cv, Spine spine, float s, float swell, float drink)
    {
        Vector2 normal = Maths.Direction(-spine.A[Spine.At(s)]), above = spine.Point(s) + new Vector2(-normal.Y, normal.X);
        float reach = HalfAt(s + 0.02f, swell) + 0.3f;
        for (int side = -1; side <= 1; side += 2) cv.Put(above + normal * (reach * side), Pal(S_PALE, S_LUSH, drink, 1));
    }

    /// <summary>
    /// Paints three leaves on each side of a joint. They hang when the weed is dry, and lift when it is watered or swollen.
    /// </summary>
    static void Leaves(IPut cv, Spine spine, int joint, float swell, float drink, float flash)
    {
        // Radians between two leaves; pixels by which each is longer than the one before; pixels of its light tip.
        const float FAN = 0.32f, LONGER = 1.2f, TIP = 1.5f;
        // lift: radians of the lowest leaf above the horizontal. sag: how strongly the leaves bend down.
        float s = (float)joint / SEGS, lift = 0.85f * swell + 1.5f * drink - 1.15f, sag = (1 - swell) * (1 - drink) * 0.06f;
        float offset = 0.7f * HalfAt(s - 0.08f, swell), shortest = (1 + 0.5f * swell) * (9.5f - 0.9f * joint);
        for (int side = -1; side <= 1; side += 2)
            for (int leaf = 0; leaf < 3; leaf++)
            {
                float length = shortest + LONGER * leaf;
                var way = Maths.Direction(Mirrored(lift + FAN * leaf, side) - 0.7f * spine.A[Spine.At(s)]);
                for (int n = 0; n < (int)length; n++)
                {
                    var color = Pal(G_PALE, G_LUSH, drink, n < length - TIP ? 2 : 3);
                    cv.Put(spine.Point(s) + way * n + new Vector2(offset * side, -sag * n * n), Flashed(color, flash));
                }
            }
    }

    /// <summary>Paints the stump of a weed that has burst: it shrinks and pales, and soon topples too.</summary>
    /// <param name="q">Share of the time from the burst (0) until the stump lies flat (1). It topples from 0.2 on.</param>
    public static void Stub(IPut cv, float q)
    {
        float lie = Ease.Smooth((q - 0.2f) / 0.8f);
        Stump stump = new(cv, cut: 22 - 6 * q, standing: lie < 0.3f);
        Body(stump, new(lie), swell: 0.35f * (1 - q), drink: 1 - 0.6f * q, flash: 0, burst: q < 0.15f ? 0.6f : 0, bare: true);
    }

    /// <summary>Lets through only the pixels that lie on the root's side of the tear.</summary>
    /// <param name="cut">Pixels from the root to the tear.</param>
    /// <param name="standing">False once the stump lies down by 0.3 of the way: the tear then counts sideways, too.</param>
    sealed class Stump(IPut into, float cut, bool standing) : IPut
    {
        public void Put(Vector2 at, Color32 c)
        {
            int x = Maths.FloorInt(at.X), y = Maths.FloorInt(at.Y);
            bool kept = standing
                ? y <= cut + 2.5f * Maths.Sin(1.7f * x) + (x % 3 == 0 ? 1.5f : 0)
                : y <= cut + 4 && (x > 0 ? 0.9f * x : -x) <= cut + 4;
            if (kept) into.Put(at, c);
        }
    }
}
