namespace Tarnwel;

// A standing titan lifts a leg slowly and brings it down on whatever is at its feet. Motion.StompUp lasts for all of that.
public partial class TitanRig
{
    /// <summary>Seconds that the leg is held at the top.</summary>
    const float STOMP_HOLD = 0.2f;

    /// <summary>Seconds in which the leg comes down.</summary>
    const float STOMP_SLAM = 0.26f;

    /// <summary>Frames per second in which the body gets over the blow.</summary>
    const float STOMP_REC_FPS = 31;

    /// <summary>Minimum seconds of the lift and of the view's shake, whatever the settings say.</summary>
    const float LEAST_LIFT_T = 0.1f, LEAST_SHAKE_T = 0.05f;

    /// <summary>Power that FootDust gets for a slam; a titan's plain step has 1.3.</summary>
    const float SLAM_DUST = 3;

    /// <summary>True once this stomp has struck the ground.</summary>
    bool stompHit;

    void BeginStomp()
    {
        Enter(Motion.StompUp);
        stompHit = false;
        Sfx.At("titan_stomp_lift", AxisX);
        StompStep(dt: 0);
    }

    void StompStep(float dt)
    {
        // Frame in which the leg is at the top.
        const int TOP = TitanData.StompLift - 1;
        t += dt;
        float liftT = Math.Max(LEAST_LIFT_T, GameConfig.I.titan.stompLift), falling = t - liftT - STOMP_HOLD;
        if (falling < 0) ShowStomp(Maths.RoundInt(Ease.Smooth(t / liftT) * TOP));
        else if (falling < STOMP_SLAM)
        {
            int slam = (int)(Ease.InQuad(falling / STOMP_SLAM) * TitanData.StompSlam);
            ShowStomp(TOP + 1 + Math.Min(TitanData.StompSlam - 1, slam));
        }
        else Recover((int)((falling - STOMP_SLAM) * STOMP_REC_FPS));
    }

    void Recover(int frame)
    {
        if (!stompHit) Slam();
        if (frame < TitanData.StompRec)
        {
            ShowStomp(TitanData.StompLift + TitanData.StompSlam + frame);
            return;
        }
        Enter(Motion.Idle);
        (idleT, stompHit) = (0, false);
        ShowIdle();
    }

    void Slam()
    {
        var cfg = GameConfig.I.titan;
        stompHit = Stomped = true;
        if (World.I.Lives() && cfg.stompHitShake > 0)
            World.I.Shake(cfg.stompHitShake, Math.Max(LEAST_SHAKE_T, cfg.stompHitShakeTime), AxisX, swell: false);
        FootDust.Rise(AxisX, AxisX + TitanData.ToeX * Facing, SLAM_DUST);
        Sfx.At("titan_stomp_slam", AxisX);
        Sfx.At("titan_stomp_settle", AxisX);
    }
}
