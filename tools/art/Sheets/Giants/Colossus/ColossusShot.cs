using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;
using static Tarnwel.Art.WarSheet;
using static Tarnwel.ColossusData;

namespace Tarnwel.Art;

/// <summary>
/// The gun's frames. Light creeps from the breech to the muzzle, sparks leap between the coils, the shot throws the barrel back,
/// and it cools in its own steam.
/// </summary>
static class ColossusShot
{
    /// <summary>Right and upper edge of the frames.</summary>
    const int Right = 364, Top = 332;

    /// <summary>Pixels by which a shot throws the barrel back.</summary>
    const int Kick = 24;

    /// <summary>The coils of the barrel: x of the first one, pixels from one to the next, and their number.</summary>
    const int FirstCoil = 172, CoilGap = 26, Coils = 4;

    public static readonly Sheet[] Parts = [.. Enumerable.Range(0, GunParts).Select(part => Centred(
        $"{Prefix}_gun{part}", Math.Min(GunPart, GunFrames - part * GunPart), (GunLeft, GunBottom, Right, Top),
        (c, f) => Paint(c, part * GunPart + f)))];

    static void Paint(Canvas c, int f)
    {
        // Frames since the shot, below 0 before it.
        int since = f - GunShot;
        float back = MathF.Round(Kick * Progress(since, from: -1, to: 1) * (1 - Eased(since, 6, 26))),
            charge = Progress(f, 0, GunShot);
        float tremble = since < 0 && charge > .75f ? f % 2 : 0;
        // A cable from the sleeve to the sliding barrel.
        c.Line(V(154, 250), V(218 - back, 250), Ramp.Red, Tone.Base, sag: 12 + back / 4);
        ColossusGun.Tube.PaintMoved(c, V(-back - tremble, 0));
        ColossusGun.Turret.PaintMoved(c, default, shadow: 5);
        Glow(c, f, front: since < 0
            ? float.Lerp(-24, MuzzleX + 30, charge) : float.Lerp(MuzzleX + 30, -24, Progress(since, 2, 32)), cooling: since > 3);
        if (since < 0) Gather(c, f, charge);
        else
        {
            Flash(c, since, V(MuzzleX - back, MuzzleY));
            Steam(c, since);
        }
    }

    /// <summary>
    /// Lights the dark glass of the gun up to x "front". Until the gun cools, bright bands run through it towards the muzzle.
    /// </summary>
    static void Glow(Canvas c, int f, float front, bool cooling)
    {
        c.Repaint((x, _, ramp) => (ramp != ColossusGun.Unlit && ramp != ColossusGun.Unlit.HalfDarker) || x > front ? ramp
            : cooling && x > 100 ? Ramp.WindowLight : Ramp.Energy);
        if (f == 0 || cooling) return;
        for (int column = 0; column < c.Width; column++)
            for (int row = 0; row < c.Height; row++)
                if (c.Cell(column, row, out int tone) == Ramp.Energy)
                    c.Dot(column + GunLeft, row + GunBottom, Ramp.Energy, tone + ((column + f * 31) % 40 < 12 ? 1 : 0));
    }

    /// <summary>Sparks between the coils, and at last a ball of light that sucks in rays at the muzzle.</summary>
    /// <param name="charge">From 0 to 1 at the shot.</param>
    static void Gather(Canvas c, int f, float charge)
    {
        for (int coil = 0; coil < Coils; coil++)
            if (Noise.Hash(f, coil) < (charge - .55f - coil * .05f) * 3)
                Spark(c, V(FirstCoil + coil * CoilGap, MuzzleY + ((f + coil) % 2 == 0 ? 20 : -20)), seed: f * 7 + coil);
        float ball = Progress(charge, .8f, 1);
        if (ball == 0) return;
        var mouth = V(MuzzleX + 2, MuzzleY);
        for (int i = 0; i < 14; i++)
        {
            var way = WarPart.Rotate(V(1, 0), (Noise.Roll(i, 5) - .5f) * 3);
            float far = 14 + 34 * (1 - (Noise.Roll(i, 9) + f * .17f) % 1);
            c.Line(mouth + way * far, mouth + way * (far + 4), Ramp.Energy, Tone.Lit);
        }
        Fireball(c, mouth, 3 + 9 * ball + f % 2, 3 + 10 * ball);
    }

    /// <summary>An arc from one coil to the next, or from the last to the muzzle, bent away from the barrel.</summary>
    static void Spark(Canvas c, Vector2 from, int seed)
    {
        const int Bends = 5;
        var at = from;
        for (int i = 1; i <= Bends; i++)
        {
            var next = from
                + V(CoilGap * i / (float)Bends, i == Bends ? 0 : Math.Sign(from.Y - MuzzleY) * (1 + 9 * Noise.Hash(seed, i)));
            c.Line(at, next, Ramp.Energy, i % 2 == 0 ? Tone.High : Tone.Lit);
            at = next;
        }
    }

    /// <summary>A star of light at the muzzle, and a ring of light that flies ahead and tears.</summary>
    static void Flash(Canvas c, int since, Vector2 mouth)
    {
        if (since > 5) return;
        float fade = 1 - since / 6f;
        for (float angle = 0; angle < MathF.Tau; angle += .01f)
            if (Noise.At(angle * 4, since) < fade + .1f)
                c.Dot(mouth.X + 12 + since * 8 + MathF.Cos(angle) * (4 + since), mouth.Y + MathF.Sin(angle) * (30 + since * 4.4f),
                    Ramp.Energy, since < 2 ? Tone.High : Tone.Lit);
        if (since > 3) return;
        Fireball(c, mouth + V(5, 0), 9 * fade, 46 * fade * fade);
        Fireball(c, mouth + V(26, 0), 36 - since, 21 * fade * fade);
    }

    static void Fireball(Canvas c, Vector2 at, float rx, float ry)
    {
        foreach (var (share, tone) in ((float, int)[])[(1, Tone.Base), (.82f, Tone.Lit), (.6f, Tone.High)])
            foreach (var (x, y) in Piece.Cells(Pod(at, rx * share, ry * share, boxy: 1.5f))) c.Dot(x, y, Ramp.Energy, tone);
    }

    /// <summary>
    /// Puffs leave the sleeve and the muzzle one after another; they swell, drift back and tear. Against the sky they are
    /// see-through.
    /// </summary>
    static void Steam(Canvas c, int since)
    {
        for (int i = 0; i < 18; i++)
        {
            float age = (since - 4 - i) / 12f;
            if (age is <= 0 or >= 1) continue;
            var at = V((i % 2 == 0 ? 108 : 266) + 28 * Noise.Roll(i, 3) - 16 * age, MuzzleY + 20 + 28 * age);
            foreach (var (x, y) in Piece.Cells(Ball(at, 3 + 10 * age)))
                if (Noise.At(x * .22f, y * .22f, i) > age * age * .9f)
                    c.Dot(x, y, c.Has(V(x, y)) ? Ramp.Enamel : Ramp.Rain, y - at.Y > x - at.X ? Tone.Lit : Tone.Base);
        }
    }
}
