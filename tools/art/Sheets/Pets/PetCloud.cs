using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.PetRamps;

namespace Tarnwel.Art;

/// <summary>
/// The aurora pet: a cloud that trails northern lights. The game lets drops fall from the ends of its ribbons.
/// </summary>
static class PetCloud
{
    /// <param name="X">Pixels by which it has moved to the right.</param>
    /// <param name="Y">Pixels by which it has risen.</param>
    /// <param name="Swell">Pixels by which its cheeks stand out.</param>
    /// <param name="Mouth">0 for its smile, up to 2 for wide open.</param>
    /// <param name="Shut">Whether its eyes are closed.</param>
    readonly record struct Act(int X = 0, int Y = 0, float Swell = 0, int Mouth = 0, bool Shut = false);

    /// <summary>The x at which each ribbon leaves the cloud, in the order of PetAuroraData.</summary>
    static readonly int[] Roots = [-7, -4, -1, 2, 5, 8, -11, 11];

    /// <summary>Pixels above the ground in each frame of a hop.</summary>
    static readonly int[] Hop = [0, 1, 3, 4, 3, 2, 1, 0];

    public static readonly Sheet[] Sheets =
    [
        .. Both("idle", frames: 1, _ => new()),
        .. Both("breath", frames: 16,
            i => new(Y: i is > 4 and < 12 ? 1 : 0, Swell: Hump(i, last: 15) * .7f, Shut: i is 12 or 13)),
        .. Both("walk", frames: 9, i => new(X: i < 8 ? 1 : 0, Y: i is > 3 and < 7 ? 1 : 0)),
        .. Both("run", frames: 16, i => new(X: 2, Y: i / 4 % 2)),
        .. Both("puff", frames: 16, i => i < PetAuroraData.PuffAt ? new(Y: i / 4, Swell: i * .3f, Shut: i > 2)
            : new(X: i < 11 ? -1 : 0, Swell: (i - 15) * .1f, Mouth: i < 13 ? 1 : 0, Shut: i < 10)),
        .. Both("shake", frames: 16, i => new(X: i is > 1 and < 14 ? i / 2 % 2 * 2 - 1 : 0, Shut: i is > 0 and < 15)),
        .. Both("yawn", frames: 20, i =>
            new(Y: (int)(Hump(i, last: 19) * 2), Swell: Hump(i, last: 19), Mouth: (int)(Hump(i, last: 19) * 2.6f),
                Shut: i is > 2 and < 18)),
        .. Both("joy", frames: 16, i => new(Y: Hop[i % 8], Mouth: 1, Shut: true)),
        // In a trap. It doesn't drip there, so PetAuroraData has no ribbons for it, and those of the shake serve.
        Of("pet_aurora_stuck", frames: 16, (c, i) =>
            Paint(c, "pet_aurora_shake", i, new(X: i / 4 % 2, Y: -(i / 2 % 2), Mouth: 1, Shut: i % 8 > 4))),
    ];

    static float Hump(int frame, int last) => MathF.Sin(frame * MathF.PI / last);
    static Sheet Of(string name, int frames, Action<Canvas, int> paint) => new(name, 48, 46, frames, foot: (24, 2), paint);

    /// <summary>A movement's sheet, and a pale one that the game lays over it while the pet's colours hang over creatures.</summary>
    static Sheet[] Both(string move, int frames, Func<int, Act> act)
    {
        string name = "pet_aurora_" + move;
        void Pale(Canvas c, int i)
        {
            Paint(c, name, i, act(i));
            c.Repaint((_, _, ramp) => ramp == Veil || ramp == Dusk ? Spent : ramp == Coal || ramp == Glint ? ramp : Wool);
        }
        return [Of(name, frames, (c, i) => Paint(c, name, i, act(i))), Of(name + "_pale", frames, Pale)];
    }

    static void Paint(Canvas c, string sheet, int frame, Act act)
    {
        var p = new HerdPen(c, new(Blink: act.Shut), act.X, act.Y);
        var tips = PetAuroraData.Tips(sheet, frame);
        for (int i = tips.Length - 1; i >= 0; i--) Ribbon(c, new(Roots[i] + act.X + .5f, 22 + act.Y), tips[i]);
        Crest(p, frame / 2);
        foreach (var (x, y, r) in ((float, float, float)[])[(-8, 23, 3.8f), (9, 23, 3.8f), (5, 27, 4.4f), (-3, 27, 5)])
            p.Soft(Egg(x + Math.Sign(x) * act.Swell / 2, y, r + act.Swell / 2), Coat(Mint, bright: .35f));
        p.Mark(Egg(.5f, 23.4f, 8.6f + act.Swell, 6.2f + act.Swell / 3), Coat(Mint, bright: .7f));
        p.Eye(-5, act.Shut ? 22 : 21, size: 5);
        p.Eye(3, act.Shut ? 22 : 21, size: 5);
        p.Set(-7, 20, Mint, "bb............bb");
        p.Set(-1, 18, Mint,
            act.Mouth switch { 0 => ["0..0", ".00."], 1 => [".##.", "#..#", ".##."], _ => [".##.", "####", "####", "#bb#"] });
    }

    /// <summary>Rays stand on its head, and wander along it.</summary>
    static void Crest(HerdPen p, int step)
    {
        // A digit for each ray: its height in pixels.
        const string HEIGHTS = "46457585754643";
        for (int x = -6; x < 8; x++)
        {
            int low = 27 + (int)(4 * MathF.Cos(x * .15f)), high = HEIGHTS[x + 6] - '0' + (step == 0 ? 0 : (x + 6 + step) % 4 / 2);
            for (int k = 0; k < high; k++)
                p.Canvas.Dot(p.X + x, p.Y + low + k, k < high - 2 ? Veil : Dusk,
                    k == high - 1 ? Tone.Shadow : x % 2 == 0 && k < high - 2 ? Tone.Lit : Tone.Base);
        }
    }

    /// <summary>A ribbon that narrows from green through blue to one raspberry pixel. A long one waves.</summary>
    static void Ribbon(Canvas c, Vector2 root, Vector2 tip)
    {
        float length = Vector2.Distance(root, tip), side = root.X < 0 ? -1 : 1;
        for (float up = length; up > 0; up -= .5f)
        {
            var at = Vector2.Lerp(tip, root, up / length);
            float sway = length > 11 ? MathF.Sin(up * .62f) * 1.5f * side : 0;
            int wide = Math.Min(1 + (int)(up + 1) / 2, 4);
            var (ramp, tone) = up switch { < 3 => (Dusk, 1), < 5 => (Dusk, 2), < 9 => (Veil, 2), _ => (Veil, 3) };
            for (int k = 0; k < wide; k++)
                c.Dot(at.X + sway - side * (k - wide / 3), at.Y, ramp, k == 0 && up > 2 ? tone - 1 : tone);
        }
        c.Dot(tip.X, tip.Y, Dusk, Tone.High);
    }
}
