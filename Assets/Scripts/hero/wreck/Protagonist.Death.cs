namespace Tarnwel;

// The end of a hero's wreck: it blows up, and after a pause the world decides what comes next.
public partial class Protagonist
{
    /// <summary>Seconds from the death until the world decides what comes next.</summary>
    const float DEATH_PAUSE = 3.6f;

    /// <summary>Seconds in which the wreck flashes and is gone.</summary>
    const float FINISH_FLASH = 0.12f;

    public bool DeathPlaying => Status == Life.Dead && lifeT < DEATH_PAUSE;

    /// <summary>Blows the walker up for good.</summary>
    void Finish()
    {
        Enter(Life.Dead);
        Vx = 0;
        var w = World.I;
        KeepGateOpen(BaseGate(w), on: false);
        w.Explode(Pos, nuke: true);
        w.BlastKill(Pos, Boost.blastRadius);
        LosePlanks();
    }

    void DeadTick(float dt, World w)
    {
        if (wreckTorso.Lives() && wreckTorso.Enabled) FlashOut();
        if (wreckRoot.Lives()) Headlight(dt, halo: 0);
        if (lifeT < DEATH_PAUSE) return;
        if (!w.GameOver) w.HeroLost(this, onFoot: false);
    }

    void FlashOut()
    {
        float faded = Maths.Clamp01(lifeT / FINISH_FLASH);
        wreckTint = Color.Lerp(wreckTint, Color.White, faded);
        PaintWreck(1 - Ease.Smooth(faded));
        PaintArm(1 - Ease.Smooth(faded));
        if (faded >= 1) HideWreck();
    }
}
