namespace Tarnwel;

// Effects of the work: light above the newest row, sparks from the welding arms, steam and dust from everything that moves.
public partial class Hive
{
    /// <summary>Where the pad's right leg lets off steam.</summary>
    const float LEG_X = DronePad.LEG_X, LEG_Y = 129;

    /// <summary>X at which the lid's right half throws sparks while it slides.</summary>
    const float SLIDE_X = 66;
    static readonly Color PRINT_LIGHT = new(1, 0.72f, 0.38f);

    HiveSparks sparks;
    Light2D printLight;

    /// <summary>World time at which the welding was last heard.</summary>
    float sparkSnd;

    void Effects(float dt)
    {
        clock += dt;
        if (stage == Stage.Atoms || stage == Stage.Print && stageT <= FRAME_COOL) FrameGlow();
        if (Welding) Weld(dt);
        if (stage == Stage.Print && ribs.Count > 0 && HappensNow(perSecond: 10, dt))
        {
            var rib = SharedRandom.Pick(ribs);
            if (rib.Y > noseRows) sparks.Glint(rib + new Vector2(0, TABLE_Y));
        }
        Shine();
        Wheeze(dt);
        sparks.Tick(dt);
    }

    void Weld(float dt)
    {
        foreach (var bay in bays)
            foreach (var arm in (ReadOnlySpan<Arm>)[bay.TopA, bay.TopB])
            {
                if (!HappensNow(perSecond: 26, dt)) continue;
                sparks.Sparks(arm.Grip, SharedRandom.Range(1, 4), speed: 70);
                PlayPaced("hive_print_spark", 0.1f, ref sparkSnd);
            }
    }

    void Shine()
    {
        bool on = Welding || stage == Stage.Atoms;
        if (on) printLight ??= World.MakeLight(Object, default, intensity: 0, PRINT_LIGHT, scale: 0.9f, managed: false);
        printLight?.Enabled = on;
        if (!on) return;
        printLight.Object.LocalPosition = new(0, TABLE_Y + (Welding ? noseRows : frameRows));
        printLight.Intensity = (Welding ? 0.9f : 0.5f) * (0.8f + 0.2f * Maths.Perlin(9 * clock, 0.3f));
    }

    /// <summary>Sparks, steam and dust from lid, legs, gates and lift while they move.</summary>
    void Wheeze(float dt)
    {
        bool slides = lid.Motion.Moving && HappensNow(perSecond: 30, dt);
        bool legs = pad.LegsMoving && HappensNow(perSecond: 18, dt);
        foreach (var bay in bays)
        {
            if (slides) sparks.Sparks(bay.Mirrored(SLIDE_X, DECK), n: 1, speed: 45, outside: true);
            if (legs) sparks.Puff(bay.Mirrored(LEG_X, LEG_Y), bay.Mirrored(1, 0.3f), outside: true);
            if (bay.Gate.Motion.Moving && HappensNow(16, dt)) sparks.Dust(bay.Mirrored(GATE_X + Vary(-14, 14), GATE_Y + 1));
        }
        if (lift.Motion.Moving && HappensNow(perSecond: 14, dt))
            sparks.Puff(new(Vary(-34, 34), TABLE_Y), new(SharedRandom.Side, 0.2f));
    }
}
