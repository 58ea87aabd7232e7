namespace Tarnwel;

// What flies about where drills, hammers and torches work. The random numbers here decide only what is seen.
public partial class Robot
{
    /// <summary>Seconds between two sprays of sparks, from a drill and from a torch.</summary>
    const float SPARK_GAP = 0.13f, WELD_GAP = 0.11f;

    /// <summary>Phase of the work's animation in which the hammer strikes.</summary>
    const int PHASE_HIT = 3;

    /// <summary>Seconds until a repairman's tank lets off gas again.</summary>
    const float TANK_GAP_MIN = 0.7f, TANK_GAP_MAX = 2.2f;

    /// <summary>Chance that the gas let off at a time catches fire.</summary>
    const float TANK_SPARK_CHANCE = 0.38f;

    /// <summary>Number of puffs of gas at a time, and of sparks if they catch fire.</summary>
    const int VENT_PUFFS = 5, VENT_SPARKS = 6;
    static readonly Color VENT = new(0.78f, 0.88f, 0.95f, 0.3f);

    /// <summary>Seconds until the next sparks of the drill and of the torch, and until the tank lets off gas again.</summary>
    float sparkT, weldT, tankT;

    /// <summary>Phase of the work's animation in the previous frame, so that each blow of the hammer strikes once.</summary>
    int lastPhase;

    void DrillSparks(float dt, World w)
    {
        sparkT -= dt;
        if (sparkT > 0) return;
        sparkT = SPARK_GAP;
        w.HotSparks(ToolPoint());
        Rain.Drill(ToolPoint());
    }

    void HammerSparks(World w)
    {
        int before = lastPhase;
        lastPhase = rig.Phase;
        if (lastPhase != PHASE_HIT || before == PHASE_HIT) return;
        var at = BodyRedrawn ? ToolPoint() : BodyPoint(HAMMER_HEAD);
        w.HotSparks(at);
        Sfx.At("hammer", X);
        w.DragDust(new(at.X, 0), -facing, strength: 0.3f);
    }

    void WeldSparks(World w, float dt)
    {
        TankVent();
        weldT -= dt;
        if (weldT > 0) return;
        weldT = WELD_GAP;
        var at = TorchTip;
        w.WeldSparks(at);
        if (SharedRandom.Value <= 0.35f) w.DragDust(new(at.X, 0), -facing, strength: 0.22f);
    }

    /// <summary>Lets off gas from the torch's tank now and then; sometimes that catches fire.</summary>
    void TankVent()
    {
        tankT -= Time.Delta;
        if (tankT > 0) return;
        tankT = SharedRandom.Range(TANK_GAP_MIN, TANK_GAP_MAX);
        var at = BodyPoint(TORCH_TANK);
        float wind = Weather.I.Alive()?.WindNow ?? 0;
        for (int i = 0; i < VENT_PUFFS; i++)
            Motes.Emit(at + new Vector2(SharedRandom.Range(-1f, 1f), SharedRandom.Range(0f, 2f)),
                new(wind * 20 - facing * SharedRandom.Range(6f, 15f), SharedRandom.Range(12f, 22f)),
                life: SharedRandom.Range(0.5f, 0.95f), VENT, size: 1.8f, Motes.Look.Puff, accel: new(wind * 5, 6),
                drag: 1.4f, grow: 2.6f, order: Band + L_GEAR);
        if (SharedRandom.Value > TANK_SPARK_CHANCE) return;
        tankFlash = 1;
        for (int i = 0; i < VENT_SPARKS; i++)
            Motes.Emit(at, new(-facing * SharedRandom.Range(10f, 36f), SharedRandom.Range(4f, 26f)),
                life: SharedRandom.Range(0.35f, 0.75f), new(1, SharedRandom.Range(0.68f, 0.9f), 0.35f, 0.95f), size: 1,
                Motes.Look.Glow, accel: new(0, -150), drag: 0.4f, twinkle: 14, order: Band + L_LIGHT);
    }
}
