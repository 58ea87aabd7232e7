using static Tarnwel.Art.Form;
using static Tarnwel.Art.SkyRamps;

namespace Tarnwel.Art;

/// <summary>
/// The planet that comes before a blood night. On one side gapes a rift, where a piece is torn out; cracks run from
/// there over its face, and what lives inside reaches out. Places are counted in its radii, with X towards the rift.
/// </summary>
/// <param name="side">Which of its three sides is seen: an index into OmenKit.Sides.</param>
/// <param name="near">Whether this is the larger picture, for when the planet is near.</param>
sealed class BrokenPlanet(int side, bool near)
{
    public static readonly Sheet[] All =
        [.. Enumerable.Range(0, 2 * OmenKit.Sides.Length).SelectMany(i => new BrokenPlanet(i / 2, near: i % 2 == 0).Sheets())];

    /// <summary>
    /// Directions towards the sun in the first three frames, as the sheet is seen: X right, Y up, Z towards the viewer.
    /// </summary>
    static readonly Vector3[] Suns = [new(-.92f, .3f, .15f), new(0, .98f, .1f), new(.92f, .3f, .15f)];

    /// <summary>The pieces that float in front of the rift: X, Y and radius.</summary>
    static readonly Vector3[] Shards = [new(1.08f, .2f, .17f), new(1.2f, -.18f, .11f), new(.98f, -.08f, .07f),
        new(1.3f, .08f, .06f)];

    readonly float radius = near ? OmenKit.NEAR_R : OmenKit.FAR_R;

    /// <summary>Direction from the planet's middle to the rift, in the sheet.</summary>
    readonly Vector2 axis = -Vector2.Normalize(OmenKit.Aim[side]);

    Sheet[] Sheets()
    {
        int size = near ? OmenKit.NEAR_FRAME : OmenKit.FAR_FRAME,
            wide = size + 2 * (near ? OmenKit.NEAR_FX_MARGIN : OmenKit.FAR_FX_MARGIN);
        string name = OmenKit.Sheet(side, near);
        return
        [
            new(name, size, size, OmenKit.CORONA + 1, foot: (size / 2, 0), Layer, outlined: false),
            new(name + "_fx", wide, wide, OmenKit.FX_FRAMES, foot: (wide / 2, 0),
                (c, frame) => Growths(c, (float)frame / OmenKit.FX_FRAMES), outlined: false),
        ];
    }

    void Layer(Canvas c, int frame)
    {
        for (int y = 0; y < c.Height; y++)
            for (int x = -c.Width / 2; x < c.Width / 2; x++)
            {
                Vector2 seen = new Vector2(x + .5f, y + .5f - c.Height / 2) / radius,
                    p = new(Vector2.Dot(seen, axis), Vector2.Dot(seen, Across));
                var (ramp, tone) = frame switch
                {
                    OmenKit.SEE => Through(p),
                    OmenKit.CORE => Embers(p),
                    OmenKit.CORONA => Corona(p),
                    _ => Rock(p, seen, Suns[frame]),
                };
                if (ramp != null) c.Dot(x, y, ramp, tone);
            }
    }

    Vector2 Across => new(-axis.Y, axis.X);

    /// <summary>How far outside the rift a place lies; below 0 within it.</summary>
    float FromRift(Vector2 p) =>
        ((p - new Vector2(1.04f, 0)) * new Vector2(1, .85f)).Length() - .36f - .2f * Noise.At(p.Y * 7, p.X * 5, side);

    /// <summary>1 in the middle of a crack, 0 beside it. They thin out away from the rift.</summary>
    float Crack(Vector2 p)
    {
        var from = new Vector2(1 - p.X, p.Y);
        // A crack runs wherever "turn" is a whole number.
        float far = from.Length(), turn = MathF.Atan2(from.Y, from.X) * 1.9f + .55f * Noise.At(far * 5, p.Y * 2, side + 3)
            + .3f * side;
        float aside = Math.Abs(turn - MathF.Round(turn)) * far / 1.9f * radius,
            length = .9f + .9f * Noise.Hash((int)MathF.Round(turn), side);
        return Math.Clamp((near ? 1.25f : .9f) * (1 - .75f * far / length) - aside, 0, 1) * (far < length ? 1 : 0);
    }

    /// <summary>Material and tone of a pixel with the sun in front of the planet. No material: the pixel stays clear.</summary>
    /// <param name="p">The pixel in radii from the planet's middle, with X towards the rift.</param>
    /// <param name="seen">The same pixel with X to the right and Y up.</param>
    /// <param name="sun">Direction towards the sun.</param>
    (Ramp?, int) Rock(Vector2 p, Vector2 seen, Vector3 sun)
    {
        foreach (var shard in Shards)
        {
            // The planet's second side has them upside down.
            var off = p - new Vector2(shard.X, shard.Y * (side == 1 ? -1 : 1));
            if (Math.Abs(off.X + .4f * off.Y) + Math.Abs(off.Y) * .8f < shard.Z)
                return (Crust, Vector2.Dot(axis * off.X + Across * off.Y, new(sun.X, sun.Y)) > 0 ? Tone.Lit : Tone.Shadow);
        }
        if (p.LengthSquared() >= 1 || FromRift(p) < 0) return default;
        if (Crack(p) > .2f || FromRift(p) < .1f) return (Growth, Tone.Shadow);
        float relief = Noise.At(seen.X * 3.4f, seen.Y * 4.2f, side + 7) + .5f * Noise.At(seen.X * 8, seen.Y * 8, side + 8) - .75f;
        float light = Vector3.Dot(new(seen, MathF.Sqrt(1 - seen.LengthSquared())), sun) + .38f * relief;
        return light > .12f ? (Crust, Tone.Shadow + Math.Min((int)((light - .12f) * 4.2f), 3))
            : (Night, light > -.3f ? Tone.Lit : Tone.Base);
    }

    /// <summary>Material and tone of a pixel with the sun behind the planet: the rock is black, and every crack blazes.</summary>
    (Ramp?, int) Through(Vector2 p)
    {
        if (p.LengthSquared() >= 1 || FromRift(p) < 0) return default;
        float crack = Crack(p);
        if (crack > .1f) return (Core, crack > .7f ? Tone.High : crack > .35f ? Tone.Lit : Tone.Base);
        return FromRift(p) < .24f ? (Growth, Tone.Shadow) : (Night, FromRift(p) < .6f ? Tone.Base : Tone.Shadow);
    }

    /// <summary>The glow of the rift's rim and of the cracks; all else stays clear.</summary>
    (Ramp?, int) Embers(Vector2 p)
    {
        float rift = FromRift(p);
        if (p.LengthSquared() >= 1) return default;
        if (rift is > -.16f and < .08f) return (Core, rift < -.08f ? Tone.High : rift < 0 ? Tone.Lit : Tone.Base);
        return rift > 0 && Crack(p) > .4f ? (Core, rift < .4f ? Tone.Lit : Tone.Base) : default;
    }

    (Ramp?, int) Corona(Vector2 p)
    {
        float far = p.Length(), rays = Noise.At(MathF.Atan2(p.Y, p.X) / MathF.Tau * 22, 0, side, period: 22);
        if (far < .97f) return default;
        float light = Math.Max(1 - (far - .97f) / (.24f + .22f * rays), 0);
        return light > 0 ? (Rose(light * light * light), Tone.Base) : default;
    }

    /// <summary>Feelers sway out of the rift, and spores drift off them. Both repeat after one round.</summary>
    void Growths(Canvas c, float round)
    {
        for (int i = 0; i < 5; i++)
        {
            float fan = (i - 2) * .3f, length = .55f + .45f * Noise.Hash(i, side);
            for (float along = 0; along < 1; along += .02f)
            {
                float sway = .17f * along
                    * MathF.Sin(MathF.Tau * (round * (1 + i % 2) - along * .8f + Noise.Hash(i, side, seed: 1)));
                Dot(new(.72f + along * length, fan * (.6f + along) + sway), Growth,
                    along > .9f ? Tone.High : along > .45f ? Tone.Lit : Tone.Base);
            }
        }
        for (int i = 0; i < (near ? 18 : 8); i++)
        {
            float age = (round + Noise.Hash(i, side, seed: 2)) % 1,
                turn = (Noise.Hash(i, side, seed: 3) - .5f) * (1 + 2.4f * age);
            Dot(Toward(turn) * (.9f + .9f * age), Rose(.75f * MathF.Sin(age * MathF.PI)), Tone.Base);
        }

        void Dot(Vector2 p, Ramp ramp, int tone)
        {
            var at = (axis * p.X + Across * p.Y) * radius;
            c.Dot(at.X, at.Y + c.Height / 2, ramp, tone);
        }
    }
}
