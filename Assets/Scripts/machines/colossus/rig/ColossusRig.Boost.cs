using static Tarnwel.ColossusData;

namespace Tarnwel;

// Three jets at the colossus's stern speed up its walk, as long as the four gauges on its flank last.
public partial class ColossusRig
{
    /// <summary>Strength of the jets, 0 to 1, below which they aren't heard.</summary>
    const float JET_SILENT = 0.02f;

    /// <summary>Seconds by which the steady sound overlaps the sound of the ignition.</summary>
    const float BOOST_XFADE = 0.6f;

    /// <summary>Seconds for which the jets are still drawn after they have gone out, until their smoke has settled.</summary>
    const float JET_COOL = 4;

    /// <summary>How often per second the gauges blink from when they have run dry until they are full again.</summary>
    const float RED_BLINKS = 4;

    /// <summary>Brightness of the gauges in the dark half of a blink.</summary>
    const float RED_DIM = 0.45f;

    /// <summary>Width of a flame at its nozzle.</summary>
    const float NozzleW = NozzleR * 1.4f;

    /// <summary>Sorting order of the flames, counted from that of the far legs.</summary>
    const int JET_ORDER = 5;

    /// <summary>Random seed of the flames' shapes.</summary>
    const int JET_SEED = 83;

    static readonly Color BAT_BLUE = new Color32(86, 200, 236), BAT_BLUE_TOP = new Color32(230, 252, 255),
        BAT_RED = new Color32(214, 64, 44), BAT_RED_TOP = new Color32(255, 170, 130), BAT_EMPTY = new Color32(20, 21, 26);

    readonly BoostGauge boost = new();
    DroneJet jets;

    /// <summary>Seconds that the last boost has lasted, and seconds since the jets went out.</summary>
    float boostSoundT, jetCold = JET_COOL;

    /// <summary>Factor by which the jets speed up the gait.</summary>
    float hurry = 1;

    /// <summary>Whether the jets were on in the last frame.</summary>
    bool boostOn;

    static DroneJet.Look JetLook() => new()
    {
        Shake = 0, Speed = 0.55f, Rate = 0.45f, Core = 0.6f, CoreWidth = 0.6f, Smoke = 0.3f, PuffSize = 0.8f, Burst = 0.5f,
        Sparks = 0.7f, Light = 0.8f, Haze = 0,
    };

    void MakeJets(int order)
    {
        jets = DroneJet.Create(Object, order + JET_ORDER, JET_SEED, JetLook());
        // The flames keep up with the machine, and no ground stops them.
        jets.Ride = 1;
        jets.Floor(float.NegativeInfinity);
        jets.Object.Active = false;
    }

    void BoostTick(float axis, float dt)
    {
        var cfg = GameConfig.I.colossus;
        bool on = state == State.Walk && !back && Facing * axis > 0 && !boost.Drained && AnyDriver(static input => input.Boost());
        if (boost.Tick(on, cfg.boostTime, cfg.boostRecharge, dt)) Sfx.At("colossus_boost_drain", Ahead(NozzleX));
        hurry = boost.Hurry(cfg.boostK);
        Roar(on && !boost.Drained, dt);
    }

    /// <summary>Plays the jets' sounds: that of the ignition, and then the steady one.</summary>
    void Roar(bool on, float dt)
    {
        float x = Ahead(NozzleX);
        if (on && !boostOn) Sfx.From(this, "colossus_boost", x);
        if (!on && boostOn) Sfx.Cut(this, "colossus_boost");
        if (on) boostSoundT = (boostOn ? boostSoundT : 0) + dt;
        boostOn = on;
        if (boost.JetPower <= JET_SILENT) return;
        float gain = boostSoundT >= Sfx.Length("colossus_boost") - BOOST_XFADE ? boost.JetPower : 0;
        Sfx.Hold(this, "colossus_boost_loop", x, gain);
        Sfx.Hold(this, "colossus_boost_loop2", x, gain);
    }

    /// <summary>Draws the gauges. The hindmost fills first and empties last.</summary>
    void DrawReserve()
    {
        if (Painter.I is not { } painter || boost.Filled < 0) return;
        int litRows = Maths.RoundInt(boost.Filled * BatX.Length * BatH);
        float bright = boost.Drained && Maths.Repeat(WorldTime.Now * RED_BLINKS, 1) >= 0.5f ? RED_DIM : 1;
        Color Dimmed(Color c) => new(c.R * bright, c.G * bright, c.B * bright);
        for (int i = 0; i < BatX.Length; i++, litRows -= BatH)
        {
            float x = Ahead(BatX[i]) - (Facing < 0 ? 1 : 0), y = Object.Position.Y + BatBottom + dip;
            int high = Math.Clamp(litRows, 0, BatH);
            if (high > 1)
                painter.Rect(new(x, y), new(1, high - 1), Dimmed(boost.Drained ? BAT_RED : BAT_BLUE), ORDER_GAUGES, unlit: true);
            if (high > 0)
                painter.Rect(new(x, y + high - 1), Vector2.One, Dimmed(boost.Drained ? BAT_RED_TOP : BAT_BLUE_TOP),
                    ORDER_GAUGES, unlit: true);
            if (high < BatH) painter.Rect(new(x, y + high), new(1, BatH - high), BAT_EMPTY, ORDER_GAUGES);
        }
    }

    /// <summary>Draws the flames. They are made pointing down, side by side, and are turned about the middle one.</summary>
    void JetTick(float dt)
    {
        jetCold = boost.JetPower > 0 ? 0 : jetCold + dt;
        if (jets.Object.Active != jetCold < JET_COOL) jets.Object.Active = jetCold < JET_COOL;
        if (!jets.Object.Active) return;
        float x = Ahead(NozzleX), y = Object.Position.Y + NozzleY + dip;
        (jets.Turn, jets.Pivot, jets.Power) = (-Facing, new(x, y), Ease.Smooth(boost.JetPower));
        jets.Nozzles3(x - NozzleGap, x, x + NozzleGap, y, NozzleW);
        jets.Belly(y, x - NozzleGap - NozzleW, x + NozzleGap + NozzleW);
        jets.Tick(dt);
    }
}
