namespace Tarnwel;

/// <summary>
/// What the great eye spits: a glob of goo that flies in an arc, hurts the first thing it meets, and leaves a puddle.
/// </summary>
public class RiftSpit : Component
{
    /// <summary>
    /// The sheet has ANGLES rows of frames, one for each slope: from a climb of ANG0 degrees down, ANG_STEP degrees apart.
    /// </summary>
    const int ANGLES = 11, ANG0 = 20, ANG_STEP = 10;

    /// <summary>Number of frames in which the glob grows, in the loop that follows, and in the whole row.</summary>
    const int GROW = 8, LOOP = 4, FRAMES = GROW + LOOP;

    /// <summary>Height in pixels of the pictures in flight (SPIT_F), and of those of the burst.</summary>
    const int SPIT_F = 48, BURST_H = 80;
    const int BURST_FRAMES = 16;

    /// <summary>Seconds in which the glob grows at first.</summary>
    const float GROW_TIME = 0.3f;

    /// <summary>Frames per second in flight and of the burst.</summary>
    const float LOOP_FPS = 12, BURST_FPS = 24;

    /// <summary>Seconds after which a glob that has met nothing bursts.</summary>
    const float LIFE = 3;

    /// <summary>Pixels within which the spit hits.</summary>
    const float HIT_R = 18;

    /// <summary>Height of a robot's middle in pixels.</summary>
    const float ROBOT_CORE = 15;

    /// <summary>Half the width and half the height of a titan's chest, in pixels.</summary>
    const float CORE_HALF_X = 30, CORE_HALF_Y = 45;

    /// <summary>Pixels per second squared at which splashed goo falls.</summary>
    const float SPLASH_G = 460;

    public static readonly Color GLOW = new(0.92f, 0.36f, 0.8f);

    /// <summary>Colours of the goo, the darkest first.</summary>
    public static readonly Color32[] GOO =
        RiftArt.Tones(0x280A34, 0x48125A, 0x6E1E80, 0x982CA0, 0xC43CB0, 0xEA60C8, 0xFA96DE, 0xFFE2F4);

    /// <summary>Frames of the flight and of the burst.</summary>
    Sprite[] fly, pop;
    SpriteRenderer picture;
    Light2D glow;
    RiftTrail trail;
    Vector2 pos, vel;
    bool burst;

    /// <summary>Seconds since the glob was fired or, after that, since it burst.</summary>
    float t;

    /// <summary>Seconds after the burst at which the puddle lands; −1 before the burst, and once it has landed.</summary>
    float puddleAt = -1;

    /// <summary>Downward pull on the glob, in pixels per second squared; the arc decides it.</summary>
    float gravity;

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    /// <param name="arc">Height of the arc above the straight line, as a share of that line's length.</param>
    public static void Fire(SceneObject stage, Vector2 from, Vector2 to, float speed, float arc) =>
        new SceneObject("RiftSpit", stage).Add<RiftSpit>().Init(from, to, speed, arc);

    void Init(Vector2 from, Vector2 to, float speed, float arc)
    {
        // Seconds that the glob flies to its target.
        float length = Math.Max(1, (to - from).Length()), flight = Math.Max(0.15f, length / Math.Max(10, speed));
        gravity = 8 * arc * length / (flight * flight);
        (pos, vel) = (from, (to - from) / flight + new Vector2(0, gravity * flight / 2));
        (fly, pop) = (Tex.Maybe("rift_spit"), Tex.Maybe("rift_spit_burst"));
        picture = Object.AddSprite("spit", World.UnlitMaterial, Entity.ORDER_SHOT, at: new(0, -SPIT_F / 2));
        glow = World.MakeLight(Object, Vector2.Zero, intensity: 1.2f, GLOW, scale: 1.4f, managed: false);
        trail = RiftTrail.Take(Object.Parent);
        Place();
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        t += dt;
        if (burst) Pop();
        else Fly(dt);
        if (!burst) trail?.Emit(dt, pos, vel, scale: 0.28f + 0.72f * Ease.OutQuad(t / GROW_TIME));
        trail?.Tick(dt, burst ? null : pos.X);
    }

    protected override void OnGone()
    {
        trail?.GiveBack();
        trail = null;
    }

    /// <summary>Shows the glob where it is, with the picture for its slope.</summary>
    void Place()
    {
        Object.Position = Maths.Round(pos);
        if (fly is not { Length: >= ANGLES * FRAMES }) return;
        float slope = Maths.Atan2(vel.Y, Math.Abs(vel.X)) * Maths.TO_DEGREES;
        int row = Math.Clamp(Maths.RoundInt((ANG0 - slope) / ANG_STEP), 0, ANGLES - 1);
        int column;
        if (t < GROW_TIME) column = Math.Min(GROW - 1, (int)(GROW * t / GROW_TIME));
        else column = GROW + (int)(LOOP_FPS * (t - GROW_TIME)) % LOOP;
        (picture.Sprite, picture.FlipX) = (fly[FRAMES * row + column], vel.X > 0);
    }

    void Fly(float dt)
    {
        var was = pos;
        // The mean of the old and the new speed: so the arc ends at its target however long a frame is.
        pos += (vel - new Vector2(0, gravity * dt / 2)) * dt;
        vel.Y -= gravity * dt;
        Place();
        glow.Intensity = 1.2f + 0.3f * Maths.Sin(18 * t);
        Painter.I?.Glow(pos, HIT_R, GLOW.WithAlpha(0.35f), Entity.ORDER_SHOT - 1);
        if (World.I.Lives() && Strike(World.I, was) is { } victim)
        {
            Sfx.At("rift_spit_hit", victim.X);
            Burst((pos + victim) / 2);
        }
        else if (pos.Y <= 1 || t >= LIFE) Burst(SnowCore.OnTop(new(pos.X, Math.Max(pos.Y, 1))));
    }

    /// <summary>
    /// Hurts one target on the way from "was" to the present place: a player, else a robot, else a titan. Returns where, or null.
    /// </summary>
    Vector2? Strike(World w, Vector2 was)
    {
        if (RiftBolt.StrikeHero(w, was, pos, HIT_R) is { } hero) return hero;
        foreach (var robot in w.Robots)
        {
            if (!robot.Lives() || robot.Hp <= 0 || robot.Sheltered) continue;
            var core = new Vector2(robot.X, robot.FeetY + ROBOT_CORE);
            if (RiftArt.SegmentDistance(was, pos, core) > HIT_R) continue;
            robot.Damage(Cfg.RiftSpitRobotDamage);
            return core;
        }
        if (TitanField.Living is not { } titan) return null;
        // In a long frame the glob flies right through the titan.
        var at = RiftArt.NearestOfSegment(was, pos, titan.HitCenter);
        var off = Vector2.Abs(at - titan.HitCenter);
        if (off.X > CORE_HALF_X || off.Y > CORE_HALF_Y) return null;
        pos = at;
        titan.Hit(Cfg.riftTitanDamage);
        titan.SpitHit(pos, Maths.Side(vel.X));
        return pos;
    }

    void Burst(Vector2 at)
    {
        (burst, t) = (true, 0);
        Object.Position = pos = Maths.Round(at);
        (picture.Sprite, picture.FlipX, picture.Object.LocalPosition) = (Tex.Pick(pop, 0), false, new(0, -BURST_H / 2));
        puddleAt = Maths.Sqrt(2 * Math.Max(0, pos.Y) / SPLASH_G) + 0.08f;
        Sfx.At("rift_spit_pop", pos.X);
        World.I.Alive()?.Shake(amp: 2.6f, time: 0.2f, pos.X, swell: false);
    }

    /// <summary>Shows the burst, and drops the puddle when the goo has fallen.</summary>
    void Pop()
    {
        // Seconds of the flash, and of the light on things around.
        const float FLASH_T = 0.16f, LIGHT_T = 0.35f;
        if (puddleAt >= 0 && t >= puddleAt)
        {
            puddleAt = -1;
            RiftPuddle.Drop(Object.Parent, pos.X);
        }
        glow.Intensity = Math.Max(0, 3 * (1 - t / LIGHT_T));
        float flash = 1 - t / FLASH_T;
        var colour = new Color(0.85f, 0.6f, 1, 0.7f * flash);
        if (flash > 0) Painter.I?.Glow(pos, (0.6f + 0.4f * flash) * 34, colour, Entity.ORDER_SHOT - 1);
        int frame = (int)(BURST_FPS * t);
        (picture.Sprite, picture.Enabled) = (Tex.Pick(pop, frame), frame < BURST_FRAMES);
        if (!picture.Enabled && puddleAt < 0 && t > RiftTrail.LONGEST) Object.Discard();
    }
}
