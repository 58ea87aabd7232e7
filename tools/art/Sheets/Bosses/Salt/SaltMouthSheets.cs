using static Tarnwel.Art.Form;
using static Tarnwel.Art.SaltBrush;
using static Tarnwel.Art.SaltRamps;

namespace Tarnwel.Art;

/// <summary>
/// The mouth of the salt den, out of which its brood comes: a vault of salt cubes around a dark throat. The game fades
/// the mouths into each other, so all cover the same pixels. The claw is never seen: the game paints an arm in its place, and
/// takes only its size from here.
/// </summary>
static class SaltMouthSheets
{
    const int SleepFrames = 18;

    /// <summary>Salt cubes of the vault: middle, half the length of an edge, and the angle in radians.</summary>
    static readonly (int X, int Y, float Half, float Turn)[] Vault =
    [
        (20, 30, 8, 0), (26, 13, 13, 0), (-20, 25, 9, .46f), (-27, 9, 10, 0),
        (8, 36, 7, 0), (-7, 35, 11, .46f), (36, 4, 6, 0), (-38, 3, 5, .46f),
    ];

    /// <summary>
    /// Where each tooth is rooted, its angle from straight up in radians, and its length when the mouth is open and when it is
    /// shut; 0 hides it.
    /// </summary>
    static readonly (int X, int Y, float Angle, int Open, int Shut)[] Teeth =
    [
        (-14, 27, 3, 15, 22), (-7, 32, 3.1f, 8, 9), (0, 33, 3.2f, 11, 26), (12, 29, 3.3f, 17, 23),
        (-19, 0, .25f, 9, 11), (-7, 0, .05f, 0, 13), (6, 0, -.05f, 0, 12), (18, 0, -.25f, 10, 12),
    ];

    public static readonly Sheet[] All = [.. Of("", hand: 1), .. Of("_l", hand: -1),
        Claw("salt_claw_r", hand: 1), Claw("salt_claw_l", hand: -1)];

    static Sheet[] Of(string suffix, int hand)
    {
        Sheet Mouth(string name, int frames, bool shut, Func<int, float> glow) =>
            new(name + suffix, 96, 72, frames, foot: (48, 0), (c, i) => Geode(c, hand, shut, glow(i)), outlined: false);
        return
        [
            Mouth("salt_mouth", 1, shut: false, _ => 6.2f),
            Mouth("salt_mouth_dim", 1, shut: false, _ => 4.2f),
            Mouth("salt_mouth_sleep", SleepFrames, shut: true, i => 3.3f - .9f * MathF.Cos(i * MathF.Tau / SleepFrames)),
        ];
    }

    /// <param name="hand">1, or −1 for the mirrored mouth.</param>
    /// <param name="glow">Tone of the throat's deepest place, which is the brightest.</param>
    static void Geode(Canvas c, int hand, bool shut, float glow)
    {
        Crystal(c, new(-14 * hand, 8, Angle: -.78f * hand, Length: 44, Half: 7), Brine, lift: 0);
        Crystal(c, new(-4 * hand, 24, Angle: -.5f * hand, Length: 44, Half: 6), Brine, lift: .05f);
        foreach (var (x, y, half, turn) in Vault) Cube(c, V(x * hand, y), half, turn * hand, Brine);

        var hole = Slab(V(-24, 0), V(-21, 14), V(-16, 26), V(-4, 33), V(11, 30), V(19, 17), V(23, 0));
        for (int y = 0; y < 40; y++)
            for (int x = -26; x < 26; x++)
            {
                float unmirrored = (x + .5f) * hand;
                if (hole.NormalAt(V(unmirrored, y + .5f)) == null) continue;
                float fromDeepest = float.Hypot(unmirrored - 3, y * 1.7f) / 4.6f, ripple = Noise.At(x * .5f, y * .12f) * 1.2f;
                Throat.Dot(c, x, y, (int)(glow - fromDeepest + ripple));
            }
        foreach (var (x, y, angle, open, closed) in Teeth)
            if ((shut ? closed : open) is > 0 and var length)
                Crystal(c, new(x * hand, y, Angle: angle * hand, length, Half: 1.2f + Math.Min(length, 18) * .08f), Brine,
                    lift: .3f);
    }

    static Sheet Claw(string name, int hand) => new(name, 24, 48, frames: 1, foot: (12, 0), (c, _) =>
    {
        for (int y = 0; y < 16; y++)
            for (int x = -7; x < 7; x++) Jelly.Dot(c, x, y, x is -7 or 6 ? 0 : 4 - Math.Abs(x + 3) / 3);
        Crystal(c, new(0, 18, Angle: -.04f * hand, Length: 26, Half: 6), Brine, lift: .2f);
    }, outlined: false);
}
