using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// A moth with a needle. In flight the needle's tip is what the game calls the moth's nose, with which it pecks at a turret's
/// orb. While the moth drinks, the needle goes down into whatever it sits on.
/// </summary>
static class GliderSheets
{
    /// <summary>Frames of a wing beat, of a whole drink, and of each gulp in it.</summary>
    const int BeatFrames = 6, DrinkFrames = 18, GulpFrames = 6;

    /// <summary>Where a wing is fixed to the body. Outlines of wings are counted from there.</summary>
    const int WingX = -4, WingY = 16;

    static readonly Skin Hide = SkinOf(Violet).Lightened(.1f);

    /// <summary>White edges and black tips on a dull skin: whatever colour a night has, one of them stays visible.</summary>
    static readonly Skin Edge = SkinOf(new Ramp(0x846C8C, 0xE8DCD8, 0xFFFCF4, 0xFFFFFF)).Lightened(.7f),
        Ink = SkinOf(DeepTeal).With((_, d) => d with { Light = d.Light * .2f }),
        Vane = SkinOf(Pale).With((_, d) => d with { Light = d.Light * .7f });

    /// <summary>Dark bands with light between them.</summary>
    static readonly Skin Banded = Hide.With((s, d) =>
        s.Place.X > 4 && s.Place.X % 5.5f < 2.4f && s.Gap < -.8f ? new(Ramp.Maw, s.Side > 0 ? .8f : .5f) : d);

    public static readonly Sheet[] All = [.. new[] { "membrane", "dragon", "bladder" }.SelectMany(gear => new Sheet[]
    {
        new($"glider_{gear}_fly", 76, 76, BeatFrames, foot: (48, 20), (c, frame) => Body(c, gear, frame, drinks: false)),
        new($"glider_{gear}_drain", 76, 76, DrinkFrames, foot: (48, 20), (c, frame) => Body(c, gear, frame, drinks: true)),
    })];

    static void Body(Pose c, string gear, int frame, bool drinks)
    {
        float turn = frame * MathF.Tau / BeatFrames, beat = drinks ? .75f + .25f * MathF.Cos(turn) : MathF.Cos(turn);
        float lag = MathF.Sin(turn);
        bool hangs = gear == "bladder";
        var head = hangs ? V(7, 10) : V(7, drinks ? 11 : 14);

        if (hangs) Bladder(c, lag);
        else if (gear == "dragon") Blades(c.Moved(4, 0), beat, far: true);
        else FarWing(c, beat);
        foreach (int x in (int[])[-5, 1])
            c.Grow(drinks ? Leg((x, 11, 1), (x - 2, 5, 1), (x + 5, 0, .6f)) : Leg((x, 11, 1), (x + 3, 5, 1), (x - 1, 1, .6f)),
                Hide);
        // The hind body.
        c.Grow(gear switch
        {
            "dragon" =>
                Limb((X: -6, Y: 13, Radius: 3), (-16, 12, 2.4f), (-28, 11 + lag, 2), (-37, 14 + lag * 2, 2.4f),
                    (-41, 20 + lag * 2, .6f)),
            "bladder" => Limb((-5, 11, 3), (-9, 5, 3.6f), (-9 + lag, -3, 2.4f), (-4 + lag * 2, -8, .6f)),
            _ => Limb((-7, 12, 3.4f), (-14, 8, 5), (-19, 2 + lag, 3.6f), (-19, -5 + lag, .7f)),
        }, Banded);
        if (gear == "membrane") Wing(c, beat);
        c.Grow(Limb((2, 14, 5.6f), (-5, 14, 4.4f)), Hide.Lightened(.2f).Fur(length: 5, shag: 3));
        if (gear == "dragon") Blades(c, -beat, far: false);

        // The needle, and a gulp that rises in it.
        var tip = drinks ? V(14, -5) : V(22, hangs ? 1 : 12);
        var bend = drinks || hangs ? V((head.X + tip.X) / 2 + 4, (head.Y + tip.Y) / 2 + 1) : V(17, 13);
        c.Grow(Limb(Knot(head + V(2, -2), 2), Knot(bend, 1.4f), Knot(tip, .5f)), Edge);
        if (drinks)
        {
            float risen = frame % GulpFrames / (GulpFrames - 1f);
            var gulp = risen < .5f ? Vector2.Lerp(tip, bend, risen * 2) : Vector2.Lerp(bend, head + V(3, -2), risen * 2 - 1);
            c.Canvas.Light(gulp, radius: 1.9f, Ramp.Maw, lightScale: .2f, power: .5f);
        }
        Head(c.Moved(head.X, head.Y), feathered: gear == "membrane");
    }

    static void Head(Pose c, bool feathered)
    {
        // The feelers.
        if (feathered) c.Grow(Limb((-1, 4, .5f), (2, 9, .7f), (6, 12, 1.9f), (12, 12, .5f)),
            Bone.Rings(step: 2, twist: .8f, deep: 0));
        else c.Grow(Limb((0, 4, 1), (3, 7, .8f), (7, 8, .5f)), Bone);
        c.Grow(Egg(-.5f, 0, 5.6f, 5.2f), Mask);
        c.Eye(.5f, .5f, 3.6f, ember: 2.1f);
    }

    /// <summary>How high a wing stands at this point of its beat: 1 is raised, and below 0 it hangs.</summary>
    static float Spread(float beat) => beat > -.7f ? .42f + .58f * Math.Max(beat, -.1f) : -.62f;

    /// <summary>A wing's outline, squeezed towards its root as it beats: 1 is raised, −1 lowered.</summary>
    static Mass Beaten(float beat, params (float X, float Y)[] rim)
    {
        float spread = Spread(beat);
        var points = rim.Select(p => (p.X + WingX, WingY + p.Y * spread)).ToArray();
        return Shape(spread > 0 ? points : [points[0], .. points[1..].Reverse()]);
    }

    /// <summary>The bone along a wing's front, from its root to its tip.</summary>
    static void Spar(Pose c, float beat, params (float X, float Y)[] rim)
    {
        float spread = Spread(beat);
        c.Grow(Limb([.. rim.Select(p => (p.X + WingX, WingY + p.Y * spread, 1f))]), Edge, relief: Relief.None);
    }

    static void FarWing(Pose c, float beat)
    {
        c.Grow(Beaten(beat, (2, 0), (-2, 12), (2, 22), (11, 30), (11, 21), (12, 15), (8, 8)),
            SkinOf(Violet).Rays(.4f).Tip(Ink, 22, ragged: 3).Far());
        Spar(c, beat, (3, 2), (7, 10), (9.5f, 16), (9, 22), (9, 27));
    }

    static void Wing(Pose c, float beat)
    {
        var skin = Vane.Rays(.36f);
        c.Grow(Beaten(beat, (-2, -1), (-12, -2), (-22, -2), (-34, -5), (-26, 3), (-22, 9), (-11, 6)),
            skin.Tip(Ink, 20, ragged: 3));
        c.Grow(Beaten(beat, (0, 0), (-10, 4), (-21, 8), (-21, 14), (-26, 17), (-24, 22), (-29, 30), (-13, 26), (-3, 15)),
            skin.Tip(Ink, 22 + 9 * Math.Max(0, beat), ragged: 4));
        Spar(c, beat, (-1, 2), (-5, 13), (-14, 23.5f), (-26, 27.5f));
        if (beat < 0) return;
        // The false eye on the raised wing.
        float spot = WingY + 15 * Spread(beat);
        c.Grow(Egg(-16, spot, 4.6f, 2 + 2 * beat, -.7f * beat), Violet, relief: Relief.None);
        c.Face(-18, (int)spot - 2, ".##.", "#*p#", "#pp#", ".##.");
    }

    /// <summary>Two narrow wings that beat against each other.</summary>
    static void Blades(Pose c, float beat, bool far)
    {
        var skin = Vane.Pleats(2).Tip(Ink, 19);
        foreach (var (x, lean, way) in ((int, float, int)[])[(-5, 1.05f, -1), (-1, .3f, 1)])
        {
            var blade = c.Turned(x, 17, lean + beat * way * .3f - (far ? .45f : 0)).Moved(x, 17);
            blade.Grow(Limb((0, 0, .8f), (-.5f, 9, 2), (0, 20, 3.2f), (0, 26, 1.4f)), far ? skin.Far() : skin,
                relief: Relief.Soft);
            blade.Grow(Limb((0, 2, 1), (.5f, 9, 1), (1.4f, 20, 1), (.4f, 25, .8f)), Edge, relief: Relief.None);
        }
    }

    /// <summary>A bag of shining gas from which it hangs.</summary>
    static void Bladder(Pose c, float swell)
    {
        foreach (int x in (int[])[-10, 6]) c.Grow(Limb((-2, 16, 1), (x * .7f - 1, 22, .7f), (x - 2, 30, 1)), Hide);
        c.Grow(Egg(-4, 38, 14 + swell * .7f, 12 - swell * .7f).Melt(Limb((-4, 30, 4), (-3, 19, 1.4f))),
            Mask.Veins(step: 8, Gum).Wet().Belly(SkinOf(Gum).Lightened(.2f), side: -.5f));
        c.Grow(Limb((-14, 45, 2), (-5, 50, 2.4f), (4, 48, 1.6f)), Hide.Plates(step: 4, lift: 3));
        // Two lights in the gas, and a spark.
        c.Face(-11, 31, "........pp...", "..p....pPPp..", ".pPp...pP*p..", "..p.....pp...", ".....p.......");
    }
}
