namespace Tarnwel;

// The stages of the show, from two robots on the disk to the finished cabin under the open roof.
public partial class Centrifuge
{
    /// <summary>Seconds in which the riders dissolve, at the end of the spin-up.</summary>
    const float DISSOLVE = 3.5f;

    /// <summary>Seconds for which the atoms whirl, and in which the disk comes to rest once the cabin is whole.</summary>
    const float VORTEX_TIME = 3, CALM_TIME = 2.5f;

    /// <summary>The disk's speed in radians per second: as it sets off, at its fastest, and when the cabin is whole.</summary>
    const float W0 = 0.6f, WMAX = 38, W_POTTED = 9;

    /// <summary>WorldTime.Now when the riders' burst was last heard.</summary>
    float burstSnd;

    void Go(Stage next) => (stage, stageT) = (next, 0);

    void StageTick(float dt)
    {
        switch (stage)
        {
            case Stage.Waiting when bays[0].Stage == BayStage.Held && bays[1].Stage == BayStage.Held: BeginSpin(); break;
            case Stage.Spin: SpinTick(); break;
            case Stage.Vortex: VortexTick(); break;
            case Stage.Potter: PotterTick(dt); break;
            case Stage.Opening: OpeningTick(dt); break;
        }

        // The roof closes once the platform is down, even if the drone has finished by then.
        if (stage is (Stage.Pickup or Stage.Waiting) && platformRise.Want <= 0 && platformRise.At <= 0) shutter.Want = 0;
    }

    void BeginSpin()
    {
        Go(Stage.Spin);
        LowerGlass();
        theta = 0;
        foreach (var bay in bays) Snap(bay);
    }

    void LowerGlass()
    {
        if (glassWant != GLASS_DOWN) Sfx.At("cent_glass_down", X);
        glassWant = GLASS_DOWN;
    }

    void SpinTick()
    {
        float spun = stageT - GLASS_TIME, dissolved = Ease.Smooth((spun - (Cfg.carSpin - DISSOLVE)) / DISSOLVE);
        omega = spun <= 0 ? 0 : W0 * Maths.Pow(WMAX / W0, Maths.Clamp01(spun / Cfg.carSpin));
        foreach (var bay in bays)
        {
            Dissolve(bay, dissolved);
            Ride(bay);
        }
        if (spun < Cfg.carSpin) return;
        PlayPaced("cent_burst", gap: 0.5f, ref burstSnd);
        foreach (var bay in bays) Burst(bay);
        Go(Stage.Vortex);
    }

    void VortexTick()
    {
        omega = WMAX;
        GatherAtoms(Ease.Smooth(stageT / VORTEX_TIME));
        if (stageT < VORTEX_TIME) return;
        Sfx.At("cent_glass_up", X);
        Go(Stage.Potter);
    }

    void PotterTick(float dt)
    {
        float p = Maths.Clamp01(stageT / Cfg.carPrint);
        omega = Maths.Lerp(WMAX, W_POTTED, p);
        glassWant = Maths.Smooth(GLASS_DOWN, GLASS_UP, p);
        GrowCabin(p, dt);
        if (p < 1) return;
        liveAtoms = 0;
        Sfx.At("cent_done", X);
        Sfx.At("cent_spin_down", X);
        BeginOpening();
    }

    protected override void BeginOpening()
    {
        Go(Stage.Opening);
        foreach (var bay in bays) bay.Spent = null;
    }

    void OpeningTick(float dt)
    {
        omega = Maths.Toward(omega, 0, W_POTTED / CALM_TIME * dt);
        FinishSheen(dt);
        LowerGlass();
        pillarSink.Want = 1;
        if (pillarSink.At >= 1) shutter.Want = 1;
        if (shutter.At >= 1) platformRise.Want = pad.LegWant = 1;
        if (platformRise.At < 1 || pad.LegT < 1 || omega > 0.01f) return;
        Go(Stage.Ready);
        NoteFinished();
    }

    protected override void OpenAtOnce()
    {
        (omega, glassY, glassWant) = (0, GLASS_DOWN, GLASS_DOWN);
        shutter.Set(1);
        platformRise.Set(1);
        pillarSink.Set(1);
        Go(Stage.Ready);
        Draw();
    }
}
