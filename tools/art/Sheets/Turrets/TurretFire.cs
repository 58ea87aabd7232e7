using static Tarnwel.Art.Form;
using static Tarnwel.Art.TurretRamps;

namespace Tarnwel.Art;

/// <summary>The turret's shot and the orb's end. The game centres the frames; here y counts from their lower edge.</summary>
static class TurretFire
{
    const int Side = 80;

    /// <summary>Frames of the orb's end.</summary>
    const int Frames = 36;

    /// <summary>Frames of the orb's end in which it stops trembling, and in which it bursts.</summary>
    const int Still = OrbDeath.STILL_FRAME, Burst = OrbDeath.BURST_FRAME;

    const int Shards = 7;

    static readonly Vector2 Centre = V(0, Side / 2);

    public static readonly Sheet
        Bolt = new("turret_bolt", 8, 8, frames: 4, foot: (4, 0), (c, i) => Star(c, V(0, 4), 2.4f, ray: 4, i * MathF.PI / 8),
            outlined: false),
        Muzzle = new("turret_muzzle", 32, 32, frames: 5, foot: (16, 0), Flash, outlined: false),
        Perish = new("turret_orb_perish", Side, Side, Frames, foot: (Side / 2, 0), Shell),
        PerishGlow = new("turret_orb_perish_glow", Side, Side, Frames, foot: (Side / 2, 0), Glow, outlined: false);

    /// <summary>Fills a form with one tone of fire.</summary>
    static void Burn(Canvas c, Form form, int tone)
    {
        foreach (var (x, y) in Piece.Cells(form)) c.Dot(x, y, Ramp.Alarm, tone);
    }

    /// <param name="core">Radius of its middle.</param>
    /// <param name="ray">Length of each of its four rays.</param>
    static void Star(Canvas c, Vector2 at, float core, float ray, float turn)
    {
        for (int i = 0; i < 4; i++)
            Burn(c, Capsule(at, at + Toward(turn + i * MathF.PI / 2) * ray, core * .6f, .4f), Tone.Base);
        Burn(c, Ball(at, core), Tone.Lit);
        Burn(c, Ball(at, core * .68f), Tone.High);
    }

    static void Flash(Canvas c, int i)
    {
        var at = V(0, 16);
        if (i >= 2) Burn(c, Ring(at, 3 + 3 * i, 2 + 3 * i - (4 - i) * .5f), 5 - i);
        float[] cores = [5, 7, 4, 2], rays = [11, 15, 9, 4];
        if (i < cores.Length) Star(c, at, cores[i], rays[i], i / 2 * MathF.PI / 4);
    }

    /// <summary>Place of the foot of an orb that trembles ever harder, and holds still just before it bursts.</summary>
    static Vector2 Foot(int frame)
    {
        float hard = frame < Still ? 4f * frame / Still : 0;
        return Centre - TurretOrb.Middle + Vector2.Round(V(Noise.Roll(frame, 1) - .5f, Noise.Roll(frame, 2) - .5f) * hard);
    }

    static void Shell(Canvas c, int frame)
    {
        if (frame < Burst)
        {
            TurretOrb.Shell(Burnt).Put(c, Foot(frame));
            TurretOrb.Lens(gaze: -1.1f, Ramp.Rubber, Burnt, offset: 4).Put(c, Foot(frame), relief: 0);
            return;
        }
        float k = (frame - Burst + 1f) / (Frames - Burst), size = 6.5f * (1 - k * k) + 1;
        for (int i = 0; i < Shards; i++)
        {
            var way = Toward(i * MathF.Tau / Shards + Noise.Roll(i, 3) * .5f);
            var plate = TurretOrb.Shell(Burnt).Break(Shapes.Bite(TurretOrb.Middle + way * 12, size, size, seed: i));
            plate.Put(c, Foot(frame) + way * 22 * MathF.Sqrt(k) - V(0, 6 * k * k));
        }
    }

    static void Glow(Canvas c, int frame)
    {
        if (frame < Burst)
        {
            bool flares = OrbDeath.PULSES.Contains(frame);
            int tone = frame >= Still ? 1 : 1 + frame / 10 + (flares ? 1 : 0);
            // The cracks glow, and so does the lens, which hangs down in a dead orb.
            TurretOrb.Crack(c, Foot(frame), 2 + frame / 4, Ramp.Alarm, tone);
            Burn(c, Ball(Foot(frame) + V(2, 11), frame >= Still ? 1 : 1.5f + frame / 8f), tone);
            return;
        }
        // The blast: three rings of fire that widen.
        float k = (frame - Burst) / (Frames - Burst - 1f);
        for (int i = 0; i < 3; i++)
        {
            float outer = (19 + 15 * MathF.Sqrt(k)) * (1 - .2f * i), hollow = k < .15f ? 0 : 36 * MathF.Sqrt(k) - 4;
            foreach (var (x, y) in Piece.Cells(Ball(Centre, outer + 4)))
            {
                float far = Vector2.Distance(V(x, y), Centre) + (Noise.At(x * .2f, y * .2f, seed: 5) - .5f) * 10;
                if (far < outer && far > hollow) c.Dot(x, y, i == 0 ? Ramp.Alarm : Ramp.Amber, 2 + i - (int)(k * 2));
            }
        }
    }
}
