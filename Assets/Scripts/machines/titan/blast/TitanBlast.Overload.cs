namespace Tarnwel;

// The core overloads: ever more beams break out of the hull, and the holes that they leave go on glowing.
public sealed partial class TitanBlast
{
    const int MOST_CRACKS = 48;

    /// <summary>Beams per second when the overload begins, and how many more there are at its end.</summary>
    const float BEAMS_FIRST = 1.5f, BEAMS_MORE = 40;

    /// <summary>Seconds between two shakes of the view.</summary>
    const float SHAKE_EVERY = 0.1f;

    /// <summary>Minimum seconds between two sounds of a beam.</summary>
    const float ZAP_GAP = 0.08f;

    static readonly Color BEAM_EDGE = new(0.62f, 0.9f, 1);

    /// <param name="Len">Pixels.</param>
    /// <param name="Life">Seconds for which the beam is seen; Age is how many of them have passed.</param>
    record struct Beam(Vector2 From, Vector2 Dir, float Len, float Life, float Age = 0);

    readonly List<Beam> beams = [];

    /// <summary>
    /// Places of the holes that beams have left: pixels sideways from the titan's middle, and up from the ground.
    /// </summary>
    readonly List<Vector2> cracks = new(MOST_CRACKS);

    /// <summary>Fraction of the next beam that is already due.</summary>
    float beamAcc;

    /// <summary>shakeT: seconds until the next shake. beamSnd: second of the blast at which a beam was last heard.</summary>
    float shakeT, beamSnd = float.NegativeInfinity;
    bool overloading;

    /// <summary>Runs the overload for a frame. Its progress k goes from 0 at its start to 1 at the boom.</summary>
    void Overload(float dt)
    {
        if (!overloading) Sfx.At("titan_overload", x0);
        overloading = true;
        float k = Maths.Share(AGONY, BOOM, t);
        for (beamAcc += (BEAMS_MORE * k * k + BEAMS_FIRST) * dt; beamAcc >= 1; beamAcc--) NewBeam(k);
        for (int i = beams.Count - 1; i >= 0; i--)
        {
            var beam = beams[i] = beams[i] with { Age = beams[i].Age + dt };
            if (beam.Age >= beam.Life) beams.RemoveAt(i);
            else if (Painter.I is { } painter) DrawBeam(painter, beam);
        }
        DrawCracks(k);
        if ((shakeT -= dt) > 0) return;
        shakeT = SHAKE_EVERY;
        w.Shake(amp: 2.6f * k * k + 0.4f, time: 0.14f, x0, swell: false);
    }

    void NewBeam(float k)
    {
        if (t - beamSnd > ZAP_GAP)
        {
            beamSnd = t;
            Sfx.At("titan_beam_zap", x0);
        }

        // No beam points steeply into the ground.
        var dir = SharedRandom.OnCircle;
        if (dir.Y < -0.5f) dir.Y = -dir.Y;
        var from = Maths.Round(Core + dir * new Vector2(1.3f, 1) * Vary(22, 40));
        beams.Add(new(from, dir, Len: Vary(40, 90) + k * Vary(95, 190), Life: Vary(0.04f, 0.13f)));
        if (cracks.Count < MOST_CRACKS) cracks.Add(from - new Vector2(x0, 0));
        Spray(from, motes: 3, speed: (30, 90), life: (0.2f, 0.45f), BEAM_EDGE);
    }

    /// <summary>Draws a beam: a line of pixels that turns blue and thins out, from a small cross.</summary>
    void DrawBeam(Painter painter, in Beam beam)
    {
        const float FAINTEST = 0.04f;
        float fresh = 1 - beam.Age / beam.Life;
        var step = beam.Dir / Math.Max(Math.Abs(beam.Dir.X), Math.Abs(beam.Dir.Y));
        for (int i = 0; i <= beam.Len; i++)
        {
            float far = i / beam.Len, alpha = Maths.Lerp(0.5f, 1, fresh) * (1 - far * far);
            if (alpha < FAINTEST) break;
            var color = Color.Lerp(Color.White, BEAM_EDGE, 1.6f * far).WithAlpha(alpha);
            painter.Rect(Maths.Round(beam.From + step * i), Vector2.One, color, order + O_BEAMS, unlit: true);
        }
        painter.Rect(beam.From - Vector2.UnitX, new(3, 1), BEAM_EDGE.WithAlpha(fresh), order + O_BEAM_STARTS, unlit: true);
        painter.Rect(beam.From - Vector2.UnitY, new(1, 3), BEAM_EDGE.WithAlpha(fresh), order + O_BEAM_STARTS, unlit: true);
        painter.Rect(beam.From, Vector2.One, Color.White.WithAlpha(fresh), order + O_BEAM_STARTS, unlit: true);
    }

    void DrawCracks(float k)
    {
        var axis = new Vector2(rig.Lives() ? rig.Object.Position.X : x0, 0);
        for (int i = 0; i < cracks.Count; i++)
        {
            float alpha = 0.55f + 0.45f * Maths.Sin(1.7f * i + (20 + 30 * k) * t);
            Painter.I?.Rect(axis + cracks[i], Vector2.One, Color.White.WithAlpha(alpha), order + O_CRACKS, unlit: true);
        }
    }
}
