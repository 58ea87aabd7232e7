using static Tarnwel.CarouselSparks;

namespace Tarnwel;

// The small machinery in and around the hall. It always runs, but is painted only while it is seen.
public partial class Centrifuge
{
    /// <summary>
    /// Width and height in pixels of the picture with the machinery inside the hall, and its left edge from the building's middle.
    /// </summary>
    const int DIN_W = 210, DIN_H = 141, DIN_X0 = -80;

    /// <summary>Width, height and left edge, likewise, of the picture with the machinery around the hall.</summary>
    const int DOUT_W = 380, DOUT_H = 216, DOUT_X0 = -190;

    /// <summary>Turns of the drive shaft for one turn of the disk.</summary>
    const float SHAFT_GEAR = 2.2f;

    /// <summary>Speed of the disk, in radians per second, above which the air over the flywheel shimmers.</summary>
    const float HAZE_FROM = 14;

    /// <summary>Radians that the crane's drum turns to tighten its cable fully.</summary>
    const float DRUM_TURN = 14;

    /// <summary>Share of its wire that a pulse runs per second.</summary>
    const float WIRE_SPEED = 0.8f;

    /// <summary>Pressure in the gas bottles, from 0 to 1: at rest, at work, and after the vent has blown.</summary>
    const float PRESSURE_IDLE = 0.55f, PRESSURE_WORK = 0.75f, PRESSURE_VENTED = 0.15f;

    /// <summary>Pulses in the transformer's two wires. Along: from 0 at the pole to 1 at the hall.</summary>
    readonly List<(int Lane, float Along)> pulses = new(24);
    readonly CarouselRadar radar = new();

    /// <summary>Canvases of the machinery (the decor): "din" inside the hall, "dout" around it.</summary>
    DecorCanvas din, dout;

    /// <summary>The stage in the previous frame.</summary>
    Stage decStage;

    /// <summary>Angles in radians of the drive shaft, the crane's drum, and the bottles' hand-wheel.</summary>
    float shaftA, drumA, ventA;

    /// <summary>
    /// Seconds left. arcT: of the arc between the insulators. ventT: of the bottles' venting. reliefOn: of the relief valve's
    /// blowing.
    /// </summary>
    float arcT, ventT, reliefOn;

    /// <summary>Seconds until the relief valve next blows, counted only while the disk turns fast.</summary>
    float reliefT = 2;

    /// <summary>Pressure in the gas bottles, and tension of the crane's cable, from 0 to 1.</summary>
    float pressure = PRESSURE_IDLE, tension;

    /// <summary>X of the two insulators that the arc joins.</summary>
    (float From, float To) arc;

    void DecorInit()
    {
        din = new(this, "cent_decor_in", DIN_W, DIN_H, DIN_X0, O_DECOR_IN);
        dout = new(this, "cent_decor_out", DOUT_W, DOUT_H, DOUT_X0, O_DECOR_OUT);
        var hazeAt = new SceneObject("cent_haze", Object) { LocalPosition = new(FLYWHEEL.X, 0) };
        HeatHaze.Attach(hazeAt, width: 46, on: () => Working && omega > HAZE_FROM,
            strength: () => Ease.Smooth((omega - HAZE_FROM) / 18) * 1.3f, top: () => Pos.Y + 145)?.Rise = 30;
        DecorTick(dt: 0);
    }

    void DecorTick(float dt)
    {
        // The bottles vent when the disk begins to turn, and shorter when the roof opens.
        if (stage != decStage && stage is Stage.Spin or Stage.Opening) ventT = stage == Stage.Spin ? 1.6f : 0.7f;
        decStage = stage;
        shaftA += omega * SHAFT_GEAR * dt;
        if (pad.Drone.Lives()) radar.Face(pad.Drone.Pos.X - X, dt);
        else if (Working) radar.Sweep(dt);
        else radar.Park(dt);
        Arc(dt);
        RunPulses(dt);
        Tighten(dt);
        Vent(dt);
        Relieve(dt);
        if (InSight(DOUT_W / 2, dout)) PaintDecor(dt);
    }

    /// <summary>Lets electric arcs jump between the transformer's insulators, more of them the faster the disk turns.</summary>
    void Arc(float dt)
    {
        arcT = Math.Max(0, arcT - dt);
        if (arcT > 0 || !Working || omega <= 5 || !HappensNow(5 * SpeedShare, dt)) return;
        arcT = Vary(0.08f, 0.22f);
        arc = SharedRandom.Value switch
        {
            < 0.2f => (INSUL[0], INSUL[2]),
            < 0.6f => (INSUL[0], INSUL[1]),
            _ => (INSUL[1], INSUL[2]),
        };
        foreach (float end in (ReadOnlySpan<float>)[arc.From, arc.To])
            sparks.Add(SKID, new(end, INSUL_Y), new(Vary(-14, 14), Vary(6, 20)), 0.3f, outside: true);
    }

    void RunPulses(float dt)
    {
        for (int lane = 0; lane < 2; lane++)
            if ((Working || omega > 1) && HappensNow(3 * SpeedShare + 0.6f, dt)) pulses.Add((lane, 0));
        for (int i = pulses.Count - 1; i >= 0; i--)
        {
            var (lane, along) = pulses[i];
            if ((along += WIRE_SPEED * dt) >= 1) pulses.RemoveAt(i);
            else pulses[i] = (lane, along);
        }
    }

    /// <summary>Lets the crane's drum tighten its cable as the disk gets faster, and slacken it as the disk slows down.</summary>
    void Tighten(float dt)
    {
        float change = Math.Min(1, 1.5f * dt) * (Ease.Smooth(SpeedShare) - tension);
        (tension, drumA) = (tension + change, drumA + DRUM_TURN * change);
    }

    /// <summary>Blows off steam at the nozzle while ventT lasts; else the pressure goes back to its usual height.</summary>
    void Vent(float dt)
    {
        if (ventT <= 0)
        {
            pressure = Maths.Toward(pressure, Working ? PRESSURE_WORK : PRESSURE_IDLE, 0.4f * dt);
            return;
        }
        (ventT, ventA, pressure) = (ventT - dt, ventA + 9 * dt, Maths.Toward(pressure, PRESSURE_VENTED, 0.9f * dt));
        if (HappensNow(45, dt)) sparks.Steam(VENT_NOZZLE + new Vector2(0, Vary(-1, 1)), new(-Vary(20, 45), Vary(-3, 8)));
    }

    /// <summary>Opens the relief valve for a moment, every few seconds while the disk turns fast.</summary>
    void Relieve(float dt)
    {
        if (Working && omega > 25 && (reliefT -= dt) <= 0) (reliefT, reliefOn) = (Vary(2.5f, 4), 0.5f);
        if (reliefOn <= 0) return;
        reliefOn -= dt;
        if (HappensNow(perSecond: 40, dt))
            sparks.Add(VAPOUR, RELIEF + new Vector2(Vary(-1, 1), 7), new(Vary(-4, 4), Vary(18, 30)), Vary(0.8f, 1.4f),
                outside: true);
    }
}
