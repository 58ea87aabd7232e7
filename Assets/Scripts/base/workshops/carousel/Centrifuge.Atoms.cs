namespace Tarnwel;

// Two repairmen have flown apart into atoms. These circle the axis, gather into a column, and fly one by one to the seam of the
// rocket's growing cabin.
public partial class Centrifuge
{
    /// <summary>Maximum number of atoms at a time.</summary>
    const int ATOMS = 700;

    /// <summary>Seconds in which an atom appears, and in which it flies to the seam.</summary>
    const float ATOM_FADE = 0.9f, ATOM_FLIGHT = 0.45f;

    /// <summary>Brightness of an atom behind the axis.</summary>
    const float ATOM_DIM = 0.55f;

    struct Atom
    {
        /// <summary>The atom's angle around the axis in radians, and the workshop's clock at its birth.</summary>
        public float Phi, Born;

        /// <summary>The atom's distance from the axis and its height: now, and at its birth.</summary>
        public Vector2 At, From;

        /// <summary>Land: share of the cabin that stands when the atom flies off to it. Fly: its flight, 0 to 1.</summary>
        public float Land, Fly;
        public Color Color;
    }

    /// <summary>The atoms; only the first liveAtoms of them are in use.</summary>
    readonly Atom[] atoms = new Atom[ATOMS];
    int liveAtoms;
    WorkshopDots atomDots;

    /// <summary>World time in seconds at which the seam's spark was last heard.</summary>
    float seamSnd;

    /// <param name="at">Place of the new atom, counted from the axis and the ground.</param>
    void Spawn(Vector2 at, bool inFront, Color color)
    {
        if (liveAtoms == ATOMS) return;
        float r = RIM + Vary(-4, 4), cos = Math.Clamp(at.X / r, -1, 1), phi = Maths.Atan2(MathF.Sqrt(1 - cos * cos), cos);
        at.X = r;
        atoms[liveAtoms++] = new()
        {
            Phi = inFront ? phi : -phi, Born = clock, At = at, From = at, Land = Vary(0.04f, 0.96f), Color = color,
        };
    }

    /// <summary>Gathers the atoms into a column around the axis. k: from 0, where they were born, to 1, in the column.</summary>
    void GatherAtoms(float k)
    {
        for (int i = 0; i < liveAtoms; i++)
        {
            // Each atom goes to a place of its own, 18 to 40 pixels from the axis, and most of the way to a height of 31 to 100.
            var (from, place) = (atoms[i].From, new Vector2(18 + i % 23, 31 + 37 * i % 70));
            atoms[i].At = new(Maths.Lerp(from.X, place.X, k), Maths.Lerp(from.Y, place.Y, 0.7f * k));
        }
    }

    /// <summary>Lets the atoms whose turn has come fly to the cabin.</summary>
    /// <param name="progress">Share of the cabin that stands.</param>
    /// <param name="seam">Half the width of the cabin's newest row, and its height.</param>
    void LandAtoms(float progress, Vector2 seam, float dt)
    {
        foreach (ref var a in atoms.AsSpan(0, liveAtoms))
        {
            if (a.Fly >= 1 || progress < a.Land || dt <= 0) continue;
            a.Fly += dt / ATOM_FLIGHT;
            a.At = Maths.Lerp(a.At, seam + Vector2.UnitX, Math.Min(a.Fly, 1));
            if (a.Fly < 1 || !SharedRandom.Chance(0.25f)) continue;
            sparks.Spark(new(CX + a.At.X * Maths.Cos(a.Phi), seam.Y), speed: 34, outside: Maths.Sin(a.Phi) >= 0);
            PlayPaced("cent_seam_spark", gap: 0.08f, ref seamSnd);
        }
    }

    /// <summary>Turns the atoms around the axis, and paints them.</summary>
    void Atoms(float dt)
    {
        float heat = stage == Stage.Spin ? 0 : stage == Stage.Vortex ? 1.5f * stageT : 1;
        atomDots.Begin();
        for (int i = 0; i < liveAtoms; i++)
        {
            ref var a = ref atoms[i];
            if (a.Fly >= 1) continue;
            a.Phi += omega * dt * (0.9f + 0.2f * (13 * i % 7) / 7);
            bool twinkles = ((int)(clock * 20) + 7 * i) % 11 == 0;
            var hot = i % 4 == 0 ? CarouselSparks.WHITE_HOT : CarouselSparks.BLUE_HOT;
            var color = (twinkles ? CarouselSparks.WHITE_HOT : Color.Lerp(a.Color, hot, heat)) * Depth(a.Phi, ATOM_DIM);
            var at = new Vector2(CX + a.At.X * Maths.Cos(a.Phi), a.At.Y);
            atomDots.Put(at, color.WithAlpha(Maths.Clamp01((clock - a.Born) / ATOM_FADE)), inFront: Maths.Sin(a.Phi) >= 0);
        }
        atomDots.End();
    }
}
