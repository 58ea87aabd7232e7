namespace Tarnwel;

// How the drones look and sound: hulls, flames, eyes and ropes, their hum, sparks and dust.
public partial class OutpostBuild
{
    /// <summary>Sorting order of the drones.</summary>
    const int DRONE_ORDER = 4794;

    const int PUFF_MOTES = 6;

    /// <summary>Pixels from a drone's middle to its nozzles.</summary>
    const float NOZZLE_X = 4, NOZZLE_Y = -1.5f;

    /// <summary>Thrust of a drone that leaves; 1 is the usual one.</summary>
    const float LEAVING_THRUST = 1.5f;

    /// <summary>
    /// Pixels per second above which a drone's eye looks where it flies: LOOK_FROM for the whole speed, and LOOK_AXIS along x or y
    /// for the eye to move along that axis.
    /// </summary>
    const float LOOK_FROM = 8, LOOK_AXIS = 4;

    /// <summary>Volume of the drones far from the site, as a share of the full one: FAR_HUM, and FAR_HUM_EACH more for each.</summary>
    const float FAR_HUM = 0.4f, FAR_HUM_EACH = 0.04f;

    /// <summary>Pixels from a drone's middle to the foot of its sprite.</summary>
    static readonly Vector2 SPRITE_AT = new(-0.5f, -5.5f);
    static readonly Color EYE = new Color32(126, 226, 244), SPARK_HOT = new Color32(255, 238, 246),
        SPARK_WARM = new Color32(255, 200, 110), DUST = new Color32(150, 146, 150);

    DroneJet.Swarm jets;

    void DrawDrones(float dt)
    {
        jets ??= DroneJet.Swarm.Create(Object, DRONE_ORDER + 1);
        foreach (var d in drones)
        {
            float thrust = d.Gone ? LEAVING_THRUST : 1;
            jets.Nozzle(d.P + new Vector2(-NOZZLE_X, NOZZLE_Y), d.V, thrust, d.Seed);
            jets.Nozzle(d.P + new Vector2(NOZZLE_X, NOZZLE_Y), d.V, thrust, d.Seed + 0.5f);
            d.Sr.Object.Position = d.P + SPRITE_AT;
            var look = d.V.Length() > LOOK_FROM ? new Vector2(Glance(d.V.X), Glance(d.V.Y)) : default;
            Painter.I?.Rect(d.P + look - new Vector2(0.5f), Vector2.One, EYE, DRONE_ORDER + 1, unlit: true);
            d.Rope.Tick(dt, feet: d.P, cargo: d.Pair?.Job?.P ?? d.P);
            d.Rope.Draw();
        }
        jets.Tick(dt, Cfg.flameLength, Cfg.flameDrift);

        static int Glance(float speed) => Math.Abs(speed) > LOOK_AXIS ? Math.Sign(speed) : 0;
    }

    void Sounds()
    {
        if (Doing == Phase.Leave) return;
        var (near, nearX, far, farX) = (0, 0f, 0, 0f);
        foreach (var d in drones)
            if (Math.Abs(d.P.X - op.X) <= ROAM_X) (near, nearX) = (near + 1, nearX + d.P.X);
            else (far, farX) = (far + 1, farX + d.P.X);
        if (near > 0) Sfx.Hold(this, "outpost_swarm", nearX / near);
        // One owner can have only one loop of a sound, so the far drones' belongs to the object.
        if (far > 0) Sfx.Hold(Object, "outpost_swarm", farX / far, Maths.Clamp01(FAR_HUM + FAR_HUM_EACH * far));
        if (Doing != Phase.Build) return;
        if (fronts.Exists(static front => front is { Count: > 0, Skin: false })) Sfx.Hold(this, "outpost_frame", op.X);
        if (fronts.Exists(static front => front is { Count: > 0, Skin: true })) Sfx.Hold(this, "outpost_skin", op.X);
    }

    static void Spark(Vector2 at) =>
        Motes.Emit(at, Vector2.Normalize(new(Vary(-1f, 1f), Vary(0.2f, 1f))) * Vary(20f, 60f), life: Vary(0.2f, 0.45f),
            SharedRandom.Chance(0.5f) ? SPARK_HOT : SPARK_WARM, size: 1, accel: new(0, -200), order: Entity.ORDER_SHOT,
            unlit: true);

    static void Puff(Vector2 at)
    {
        for (int i = 0; i < PUFF_MOTES; i++)
        {
            int side = i % 2 == 0 ? -1 : 1;
            Motes.Emit(at + new Vector2(side * Vary(1f, 6f), 0), new(side * Vary(6f, 20f), Vary(4f, 14f)),
                life: Vary(0.35f, 0.7f), DUST, size: 1, accel: new(0, -80), drag: 0.5f, order: Entity.ORDER_SHOT, floor: 0);
        }
    }
}
