using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarPart;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>What titan and colossus carry: joints, lenses, hoses, a flag, and the moss of their long sleep.</summary>
static class WarFittings
{
    /// <summary>A lying drum between two x, with its axis at height y.</summary>
    public static Form Barrel(float from, float to, float y, float r) => Rod(V(from, y), V(to, y), r);

    /// <summary>The family's joint: a bolted steel wheel with a copper cap.</summary>
    public static void Hub(Piece p, Vector2 at, float r)
    {
        p.Add(Ball(at, r).Flat(), Iron.Brighter(.5f), relief: 2 + (int)r / 8, bevel: 1 + (int)r / 12);
        if (r > 7)
        {
            p.Recess(Ball(at, r * .62f).Flat(), Ramp.Rubber, deep: 1);
            for (int i = 0, n = r > 14 ? 12 : 8; i < n; i++)
                Bolt(p, at + Rotate(V(r * .8f, 0), (i + .5f) * MathF.Tau / n), large: r > 14);
        }
        p.Add(Ball(at, r * .46f).Flat(), Ramp.Copper, bevel: 1 + (int)r / 12);
        p.Mark(Ball(at, Math.Max(1, r * .17f)).Flat(), Ramp.Rubber);
    }

    public static void Bolt(Piece p, Vector2 at, bool large = true)
    {
        if (large) p.AddSmooth(Box(MathF.Round(at.X) - 1, MathF.Round(at.Y) - 1, 2, 2), Ramp.SteelLight.Brighter(.5f));
        else p.Dot(at.X, at.Y, Ramp.SteelLight, tone: 3.5f);
    }

    /// <summary>Moss that has taken hold on a ledge, and hangs from it.</summary>
    public static void Moss(Piece p, Vector2 a, Vector2 b, float hangs)
    {
        for (int i = 0, n = (int)(b - a).Length(); i < n; i++)
        {
            var at = Vector2.Lerp(a, b, i / (float)n);
            float thick = MathF.Sin(i * MathF.PI / n), drop = thick * (2 + hangs * MathF.Pow(Noise.At(at.X * .6f, 3), 3));
            for (int k = -(int)(thick * 3 * Noise.At(at.X * .4f)); k <= drop; k++)
                p.Dot(at.X, at.Y - k, Ramp.Leaf.Stained(Ramp.Olive), k < 1 ? 3.5f : k < drop - 1 ? 2.5f : Tone.Shadow);
        }
    }

    /// <summary>A lens with a dark rim and a white spark.</summary>
    /// <param name="lightScale">How far its light reaches: see <see cref="Lamp"/>.</param>
    public static void Lens(Piece p, Vector2 at, float r, float lightScale)
    {
        p.AddSmooth(Ring(at, r + 2.6f, r), Ramp.Steel.Brighter(.5f));
        p.Light(at, radius: 1, Ramp.Energy, lightScale: lightScale);
        p.Mark(Ball(at, r).Flat(), Ramp.Energy.Darker(.5f));
        p.Mark(Ball(at + V(.5f, 0), r * .74f).Flat(), Ramp.Energy.Brighter(.5f));
        p.Mark(Ball(at + V(1, 0), r * .42f).Flat(), Ramp.Energy.Brighter(2));
    }

    /// <summary>A ribbed hose from a to b that bows towards the bend.</summary>
    public static void Hose(Piece p, float r, Ramp ramp, Vector2 a, Vector2 bend, Vector2 b)
    {
        Vector2 At(float t) => Vector2.Lerp(Vector2.Lerp(a, bend, t), Vector2.Lerp(bend, b, t), t);
        int n = (int)(((bend - a).Length() + (b - bend).Length()) / 3.4f);
        for (int i = 0; i < n; i++) p.Mark(Capsule(At(i / (float)n), At((i + 1f) / n), r), ramp.Brighter(i % 2));
    }

    /// <summary>A torn red flag that flies to the left; its wave comes round once while the phase goes from 0 to 1.</summary>
    public static void Flag(Canvas c, Vector2 top, int length, int high, float phase)
    {
        for (int i = 1; i < length; i++)
        {
            float t = i / (float)length, wave = (t * 1.6f - phase) * MathF.Tau, y = top.Y - t * t * 4 + MathF.Sin(wave) * t * 3;
            for (int k = 0, tall = (int)(high * (1 - t * .35f)); k < tall; k++)
                // Its end is torn, deepest in the middle. A pale stripe runs down it near the mast.
                if (t < .62f + .8f * MathF.Abs(k / (float)tall - .5f))
                    c.Dot(top.X - i, y - k, i is 4 or 5 ? Pale : Ramp.RedCloth,
                        MathF.Cos(wave) switch { > .3f => Tone.Lit, < -.7f => Tone.Shadow, _ => Tone.Base });
        }
    }
}
