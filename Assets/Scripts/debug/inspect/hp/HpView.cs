namespace Tarnwel;

/// <summary>Shows hit points as bars, and damage as rising numbers.</summary>
public static partial class HpView
{
    /// <summary>Pixels: width and height of a bar, and the gap below it.</summary>
    const float BAR_W = 16, BAR_H = 1, BAR_GAP = 4;

    /// <summary>Pixels above a thing at which its numbers start to rise.</summary>
    const float ABOVE = BAR_GAP + BAR_H + 2;

    /// <summary>Height in pixels of the titan, whatever his pose.</summary>
    const float TITAN_TOP = 163;

    /// <summary>Heights in pixels that count for an orb and a cave that show no picture.</summary>
    const float BARE_ORB = 30, BARE_CAVE = 90;

    /// <summary>Sorting order of the bars; the numbers are in front of them.</summary>
    const int ORDER = 7600;

    // Only robots and the titan have the green bars (OURS). Those of walls and turret orbs are red, like those of creatures.
    static readonly Color
        BAR_BACK      = new(0.12f, 0.04f, 0.05f, 0.85f),
        BAR_FILL      = new(0.72f, 0.1f, 0.18f),
        BAR_BACK_OURS = new(0.03f, 0.1f, 0.05f, 0.85f),
        BAR_FILL_OURS = new(0.22f, 0.72f, 0.3f);

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> parts = [];

    /// <summary>Number of bars over turret orbs in the last frame.</summary>
    [Party] public static int OrbBars { get; private set; }

    public static void Tick(List<Enemy> enemies, List<Wall> walls, List<TurretOrb> orbs, List<Robot> robots)
    {
        OrbBars = 0;
        if (!Cheats.ShowHp)
        {
            pops.Clear();
            gathering.Clear();
            return;
        }
        if (Painter.I == null) return;
        foreach (var enemy in enemies)
            if (enemy.IsOn() && enemy.HpLeft > 0) Bar(enemy.X, Top(enemy), enemy.HpLeft, enemy.MaxHp, ours: false);
        foreach (var wall in walls)
            if (wall.IsOn() && wall.Level > 0 && wall.Hp > 0)
                Bar(wall.X, WallTop(wall), wall.Hp, Wall.MaxHp(wall.Level), ours: false);
        foreach (var orb in orbs)
        {
            if (!orb.IsOn() || !(orb.Airborne || orb.Seated) || orb.Broken || orb.Hp <= 0) continue;
            Bar(orb.X, OrbTop(orb), orb.Hp, TurretOrb.MaxHp, ours: false);
            OrbBars++;
        }
        foreach (var robot in robots)
            if (robot.IsOn() && robot.Hp > 0) Bar(robot.X, robot.Top, robot.Hp, Robot.HpMax, ours: true);
        DrawGreat();
        Advance(Time.Delta);
    }

    /// <summary>Draws the bars of caves, bosses and the titan.</summary>
    static void DrawGreat()
    {
        foreach (var cave in World.I.Caves)
            if (cave.IsOn() && cave.Alive && !cave.Falling) Bar(cave.X, CaveTop(cave), cave.HpNow, cave.MaxHpNow, ours: false);
        if (RiftBoss.I.Alive() is { Alive: true, MaxHp: > 0 } rift && rift.IsOn())
            Bar(rift.AimX, rift.BarTop, rift.HpNow, rift.MaxHp, ours: false);
        if (SaltRock.I.Alive() is { OutStanding: true, MaxHp: > 0 } salt && salt.IsOn())
            Bar(salt.AimX, salt.BarTop, salt.HpNow, salt.MaxHp, ours: false);
        if (TitanField.I.Alive() is { } titan && titan.IsOn()) Bar(titan.TitanX, TITAN_TOP, titan.Hp, titan.MaxHp, ours: true);
    }

    /// <summary>Draws the bar of one thing, even if the others are hidden.</summary>
    public static void Hover(Component thing)
    {
        if (!Life(thing, out float hp, out float max, out bool ours) || hp <= 0 || Painter.I == null) return;
        float top = thing switch
        {
            Robot robot => robot.Top,
            Enemy enemy => Top(enemy),
            Wall wall => WallTop(wall),
            TurretOrb orb => OrbTop(orb),
            _ => CaveTop((Cave)thing),
        };
        Bar(((Entity)thing).X, top, hp, max, ours);
    }

    /// <summary>
    /// Reads the hit points of a robot, creature, wall, turret orb or cave; returns false if it has none, and for anything else.
    /// ours: whether its bar is green; of all these, only a robot's is.
    /// </summary>
    public static bool Life(Component c, out float hp, out float max, out bool ours)
    {
        (hp, max, ours) = c.Alive() switch
        {
            Robot robot => (robot.Hp, Robot.HpMax, true),
            Enemy enemy => (enemy.HpLeft, enemy.MaxHp, false),
            Wall { Level: >= 1 } wall => (wall.Hp, Wall.MaxHp(wall.Level), false),
            TurretOrb orb => (orb.Hp, TurretOrb.MaxHp, false),
            Cave { Alive: true } cave => (cave.HpNow, cave.MaxHpNow, false),
            _ => (0, 0, false),
        };
        return max > 0;
    }

    /// <summary>Returns the highest point of all the pictures of a creature.</summary>
    static float Top(Enemy e)
    {
        parts.Clear();
        e.Object.GetAll(parts);
        float top = float.NegativeInfinity;
        foreach (var part in parts)
            if (part.Enabled && part.Sprite.Lives()) top = Math.Max(top, part.Bounds.Top);
        return float.IsFinite(top) ? top : e.Pos.Y + 2 * e.AimHeight;
    }

    static float WallTop(Wall w) => w.Pos.Y + w.TopY;
    static float OrbTop(TurretOrb o) => PictureTop(o, BARE_ORB);
    static float CaveTop(Cave c) => PictureTop(c, BARE_CAVE);

    static float PictureTop(Entity thing, float bare) =>
        thing.Spr.Lives() && thing.Spr.Sprite.Lives() ? thing.Spr.Bounds.Top : thing.Pos.Y + bare;

    /// <summary>Draws a bar of hit points, whose filled part is at least one pixel long.</summary>
    /// <param name="top">Height of the thing's highest point; the bar lies a little above it.</param>
    /// <param name="ours">Whether the bar is green instead of red.</param>
    static void Bar(float middle, float top, float hp, float max, bool ours)
    {
        var at = Maths.Round(middle - BAR_W / 2, top + BAR_GAP);
        float filled = Math.Clamp(Maths.Round(BAR_W * Maths.Clamp01(hp / Math.Max(max, 0.01f))), 1, BAR_W);
        Painter.I.Rect(at, new(BAR_W, BAR_H), ours ? BAR_BACK_OURS : BAR_BACK, ORDER, unlit: true);
        Painter.I.Rect(at, new(filled, BAR_H), ours ? BAR_FILL_OURS : BAR_FILL, ORDER + 1, unlit: true);
    }
}
