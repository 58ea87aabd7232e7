using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// The creature's wounds. A hole opens with each twenty-fourth of its hit points that it loses, so its look tells
// how far the fight has come.
public sealed partial class SaltOozeOut
{
    /// <param name="Reach">How far the hole's bruise reaches beyond it, in radii.</param>
    /// <param name="Largest">Radius in pixels of the whole wound, with its bruise, when it is wide open.</param>
    /// <param name="Lobe">How ragged the hole is.</param>
    /// <param name="Phase">Turns the hole's outline, in radians.</param>
    readonly record struct HoleShape(float Reach, float Largest, float Lobe, float Phase);

    /// <summary>Number of holes when the ooze's hit points are gone; OozeFlesh.glsl has room for as many.</summary>
    const int HOLES_MAX = 24;

    /// <summary>Drops that splash out of a new hole.</summary>
    const int OPEN_SPLASH = 8;

    /// <summary>Random seed of the holes' shapes.</summary>
    const int HOLE_SEED = 23;

    /// <summary>Share of its size with which a hole opens.</summary>
    const float HOLE_OPEN = 0.4f;

    // Ranges from which the shapes of the holes are drawn at random: Reach, Largest and Lobe of HoleShape.
    const float HOLE_REACH_LO = 0.5f, HOLE_REACH_HI = 0.85f;
    const float HOLE_RMAX_LO = 6.5f, HOLE_RMAX_HI = 11;
    const float HOLE_LOBE_LO = 0.6f, HOLE_LOBE_HI = 1.5f;

    /// <summary>Pixels from one place for a hole to the next.</summary>
    static readonly Vector2 HOLE_STEP = new(17, 16);

    /// <summary>Radii in pixels around the maw within which there is no hole.</summary>
    static readonly Vector2 HOLE_MAW = new(19, 16);

    /// <summary>Where on the body the holes open, those high up near the maw first, and what each looks like.</summary>
    static readonly Vector2[] SLOTS = [.. Slots().OrderByDescending(Score).Take(HOLES_MAX)];
    static readonly HoleShape[] HOLE_LOOK = HoleLook(new(HOLE_SEED));

    /// <summary>Place of each open hole just now, in the den's coordinates; W turns them into those of the world.</summary>
    readonly Vector2[] holeAt = new Vector2[HOLES_MAX];

    /// <summary>World time at which each hole opened; NaN before. A hole opens only once somebody sees it.</summary>
    readonly float[] openAt = [.. Enumerable.Repeat(float.NaN, HOLES_MAX)];

    /// <summary>For the shader: place in the world, growth and reach of each hole (A), then the rest of its shape (B).</summary>
    readonly Vector4[] holeA = new Vector4[HOLES_MAX], holeB = new Vector4[HOLES_MAX];

    /// <summary>Number of holes that are open.</summary>
    int holesOpen;

    /// <summary>Returns a jittered grid of points that lie well within the body and clear of the maw.</summary>
    static IEnumerable<Vector2> Slots()
    {
        // The part of the body that the grid covers.
        const float TOP = 140, LOW = 6, FRONT = -70, BACK = 45;

        // Pixels by which the grid's points are jittered.
        const float HOLE_JIT = 6;

        // How many times stronger than at its edge the body's field must be.
        const float WELL_WITHIN = 1.6f;
        for (int row = 0; TOP - HOLE_STEP.Y * row > LOW; row++)
            for (int column = 0; ; column++)
            {
                var place = new Vector2(FRONT + HOLE_STEP.X * (column + row % 2 / 2f), TOP - HOLE_STEP.Y * row);
                if (place.X >= BACK) break;
                var at = place + HOLE_JIT * new Vector2(Noise(row, column), Noise(column + 31, row + 17));
                if (Field(BODY, at) > WELL_WITHIN * EDGE && ((at - MAW_AT) / HOLE_MAW).LengthSquared() > 1) yield return at;
            }
    }

    /// <summary>Returns a number between −1 and 1 that depends only on a and b.</summary>
    static float Noise(float a, float b) => Maths.Hash01(12.9898f * a + 78.233f * b) * 2 - 1;

    static HoleShape[] HoleLook(Random rnd)
    {
        return [.. SLOTS.Select(_ => new HoleShape(rnd.Vary(HOLE_REACH_LO, HOLE_REACH_HI), rnd.Vary(HOLE_RMAX_LO, HOLE_RMAX_HI),
            rnd.Vary(HOLE_LOBE_LO, HOLE_LOBE_HI), rnd.Vary(0, 2 * Maths.PI)))];
    }

    /// <summary>Returns how far a hole is open, 0 to 1. Damage is the share of its hit points that the ooze has lost.</summary>
    float Growth(int k) => Damage * HOLES_MAX - k is > 0 and var past ? Maths.Lerp(HOLE_OPEN, 1, past) : 0;

    /// <summary>
    /// Returns the distance in pixels from a hole's middle to its ragged rim, where juice runs out. OozeSkin.part draws the rim.
    /// </summary>
    float HoleR(int k) => Growth(k) * HOLE_LOOK[k].Largest * 0.75f;

    void PlaceHoles(float now)
    {
        for (holesOpen = 0; holesOpen < HOLES_MAX && Growth(holesOpen) > 0; holesOpen++)
        {
            int k = holesOpen;
            var look = HOLE_LOOK[k];
            holeAt[k] = Carried(OnSkin(SLOTS[k]));
            (holeA[k], holeB[k]) = (new(W(holeAt[k]), Growth(k), look.Reach), new(look.Largest, look.Lobe, look.Phase, 0));
            if (!float.IsNaN(openAt[k])) continue;
            openAt[k] = now;
            Splash(W(holeAt[k]), OPEN_SPLASH);
            Sfx.At("salt_ooze_hole", Voice);
        }
    }

    /// <summary>Moves a place on the skin along with the lumps under it.</summary>
    Vector2 Carried(Vector2 at)
    {
        var (push, weights) = (Vector2.Zero, 0f);
        for (int j = 0; j < BODY.Length; j++)
        {
            var off = at - lumpRest[j];
            float weight = Kernel(off, new(BODY[j].Z, BODY[j].W));
            push += weight * (lumpMove[j] + new Vector2(off.X * lumpGrow[j], 0));
            weights += weight;
        }
        return weights > 0 ? at + push / weights : at;
    }
}
