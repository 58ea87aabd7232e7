using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>A flask of brew with a neck like a horn, on one of three kinds of feet.</summary>
static class SpitterSheets
{
    /// <summary>Frames of a spit, and the one in which the glob leaves the horn (in the game at Spitter.SPIT_AT).</summary>
    const int Spits = 10, LetsGo = 6;

    /// <summary>
    /// Where the game's glob begins: Spitter.MOUTH_X, and MOUTH_UP above the height of 24 at which others aim at the spitter. The
    /// horn is thrown there when it lets go.
    /// </summary>
    static readonly Vector2 Launch = V(16, 28);

    static readonly Skin Hide = SkinOf(Bile).Lightened(.1f);
    static readonly Skin Brew = SkinOf(Ramp.Maw).With((s, d) => d with { Light = s.Gap > -3 ? .5f : .8f });

    /// <summary>The hip's height and the legs' bones are in pixels; a sole has no bones.</summary>
    sealed record Gear(string Key, Tread Tread, int Hip, float Bone, float Thick);

    static readonly Gear[] Gears =
    [
        new("tripod", new(Speed: 75, Fps: 8, Frames: 6, Planted: 3, Lift: 4), Hip: 17, Bone: 14, Thick: 2.5f),
        new("stilts", new(Speed: 98, Fps: 8, Frames: 6, Planted: 3, Lift: 8), Hip: 29, Bone: 20, Thick: 1.7f),
        new("pad", new(Speed: 41, Fps: 6, Frames: 6, Planted: 6, Lift: 0), Hip: 6, Bone: 0, Thick: 0),
    ];

    public static readonly Sheet Spit = new("spit", 14, 14, frames: 1, foot: (7, 7), (c, _) =>
    {
        c.Grow(Egg(0, 0, 4.4f), SkinOf(Bile).Lightened(.3f).Wet());
        c.Face(-2, -3, ".pp.", "pP*p", "pPPp", ".pp.");
    });

    public static readonly Sheet[] All = [.. Gears.SelectMany(gear => new Sheet[]
    {
        new($"spitter_{gear.Key}_walk", 72, 68, gear.Tread.Frames, foot: (36, 2),
            (c, frame) => Body(c, gear, frame, fill: 0, thrown: 0)),
        new($"spitter_{gear.Key}_spit", 72, 68, Spits, foot: (36, 2),
            (c, frame) => Body(c, gear, step: null, fill: frame < LetsGo ? Eased(frame, from: -1, to: LetsGo - 1) : 0,
            thrown: frame < LetsGo ? 0 : 1 - Eased(frame, LetsGo, Spits))),
    })];

    /// <param name="step">The frame of its walk; null while it stands.</param>
    /// <param name="fill">How far it has swollen and leant back, from 0 to 1.</param>
    /// <param name="thrown">How far it has thrown its horn forward, from 0 to 1.</param>
    static void Body(Pose c, Gear gear, int? step, float fill, float thrown)
    {
        float bob = gear.Bone > 0 && step is { } frame ? -(frame % 2) : 0;
        var hip = Vector2.Round(V(-2 - thrown * 3, float.Lerp(gear.Hip, Math.Min(gear.Hip, 13), thrown) + bob));
        var trunk = c.Moved(hip.X, hip.Y);
        if (gear.Bone > 0)
        {
            Stilt(c, gear, hip + V(4, 0), home: 12, step, way: 1, far: true);
            Stilt(c, gear, hip - V(5, 0), home: -17, step + 2, way: -1, far: true);
        }
        Flask(trunk, 8.6f + fill * 2.4f - thrown * 2);
        if (gear.Bone == 0) Sole(c, gear.Tread, step ?? 0);

        var mouth = Vector2.Round(Vector2.Lerp(V(17 - fill * 10, 23 + fill * 5), Launch - hip, thrown));
        var neck = V(8 - fill * 4 + thrown * 2, (mouth.Y + 7) / 2);
        var throat = Limb((X: -5, Y: 0, Radius: 2), (0, 2, 4.5f), (4, 7, 6.4f), Knot(neck, 3.6f + fill),
            Knot(Vector2.Lerp(neck, mouth, .6f), 2.4f),
            Knot(mouth, 3.2f));
        trunk.Grow(throat, Hide.Wet().Belly(SkinOf(Bile).Lightened(.1f).Rings(step: 3), side: -.5f));
        Horn(trunk.Moved(mouth.X, mouth.Y), turn: .75f + fill * .6f - thrown * .3f, 1 + thrown * .25f - fill * .2f);
        // Brew drips from the horn.
        if (fill + thrown == 0) trunk.Face((int)mouth.X + 4, (int)mouth.Y - 9 - (step ?? 0) % 3, "p", ".", "P", "p");
        if (gear.Bone > 0) Stilt(c, gear, hip + V(0, 1), home: -3, step + 4, way: -1, far: false);
        trunk.Eye(4.5f, 8.5f, 4.2f, ember: 2.3f, .22f + fill * .15f, slant: .1f);
    }

    static void Flask(Pose c, float r)
    {
        c.Grow(Limb((0, 7, 4), (-7, 11, r - 1), (-12, 9, r)),
            new((s, light) => (s.Facing.Y < -.1f && s.Gap < -1.4f ? Brew : Bone.Wet()).DabAt(s, light)));
        // Bubbles in the brew.
        c.Face(-15, 4, "....P..", ".......", "PP.....", "PP....P", ".......", "....*..");
        c.Stroke(Gum, Tone.Base, (-3, 12), (-7, 15), (-11, 14), (-14, 15));
    }

    static void Horn(Pose c, float turn, float wide)
    {
        c = c.Turned(0, 0, turn);
        c.Grow(Egg(1, 0, 3.4f, 7 * wide), Bone);
        c.Maw(Egg(1.6f, 0, 2.2f, 5.4f * wide), 1.5f, -1, 4 * wide);
    }

    /// <param name="home">Where the foot stands at rest.</param>
    /// <param name="way">1 for a knee that points forward.</param>
    static void Stilt(Pose c, Gear gear, Vector2 hip, float home, int? step, int way, bool far)
    {
        var foot = V(home, .5f) + (step is { } frame ? gear.Tread[frame] : default);
        var skin = Hide.Tip(Bone, gear.Bone * 1.5f);
        var knee = WalkerKit.Bend(hip, foot, far ? gear.Bone : gear.Bone - 3, way);
        c.Grow(Leg(Knot(hip, gear.Thick + .6f), Knot(knee, gear.Thick), Knot(foot, gear.Thick * .4f)),
            far ? skin.Far() : skin, seamless: far ? Canvas.Unrooted : 2);
    }

    /// <summary>A snail's foot, along whose frill a wave runs.</summary>
    static void Sole(Pose c, Tread tread, int frame)
    {
        var frill = SkinOf(Gum).Lightened(.2f).With((s, d) => d with { Swell = tread.Wave(frame, s.Place.X / 9) * .9f });
        c.Grow(Limb((-30, 4 + tread.Wave(frame), .7f), (-22, 2, 2.4f), (-6, 2, 3), (12, 2, 2.6f)).Above(0), frill);
        c.Grow(Limb((-23, 4, 1), (-13, 6, 3.6f), (0, 7, 5), (9, 5, 3)), Hide.Spots(step: 5, radius: 1.2f).Wet(),
            relief: Relief.Soft);
    }
}
