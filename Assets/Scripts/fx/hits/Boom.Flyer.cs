namespace Tarnwel;

// Some bursts fling off one part of the body whole: it bounces once, lies there and fades.
public sealed partial class Boom
{
    /// <summary>Seconds for which a part that has landed lies there, and in which it then fades.</summary>
    const float FLY_HOLD = 0.5f, FLY_FADE = 0.6f;

    /// <summary>Downward pull on the part, in pixels per second squared.</summary>
    const float FLY_GRAVITY = 276;

    /// <summary>Seconds between two drops of its trail.</summary>
    const float TRAIL_GAP = 0.04f;

    /// <summary>Falling speed, in pixels per second, below which the part doesn't even bounce once.</summary>
    const float SOFT_LANDING = 40;

    SpriteRenderer flyer;
    Vector2 flyPos, flyVel;

    /// <summary>Height of the part's lowest opaque pixel above its place, in pixels: mostly negative.</summary>
    float flyFoot;

    /// <summary>Seconds until the next drop of the trail.</summary>
    float trailClock;

    /// <summary>How often the part has touched the ground. It comes to rest at the second touch, if not at the first.</summary>
    int flyBounces;

    /// <summary>Seconds since the part came to rest; −1 while it flies.</summary>
    float flyRest = -1;

    /// <summary>Flings off a creature's smallest part, or a robot's lowest, as its wreck may keep the head.</summary>
    void BeginFlyer(List<Part> parts)
    {
        var part = parts.MinBy(p => Machine ? p.Pos.Y + p.Foot : p.Area);
        flyer = new SceneObject("flyer", Object) { Position = part.Pos }.Add<SpriteRenderer>();
        (flyer.Sprite, flyer.FlipX, flyer.Material, flyer.Order) = (part.Sprite, part.Flip, World.LitMaterial, PARTS_ORDER);
        (flyPos, flyFoot) = (part.Pos, part.Foot);
        flyVel = new(Vary(35, 70) * Maths.Side(lean), Vary(110, 170));
    }

    void Fly(float dt)
    {
        if (flyRest >= 0)
        {
            flyRest += dt;
            float left = 1 - Maths.Clamp01((flyRest - FLY_HOLD) / FLY_FADE);
            flyer.Color = Color.White.WithAlpha(left);
            if (left <= 0) flyer.Object.Discard();
            return;
        }
        flyVel.Y -= FLY_GRAVITY * dt;
        flyPos += flyVel * dt;
        if (flyVel.Y < 0 && flyPos.Y + flyFoot <= Water.Floor(flyPos.X)) Land();
        else Trail(dt);
        flyer.Object.Position = flyPos;
    }

    void Land()
    {
        var foot = flyPos with { Y = Water.Floor(flyPos.X) };
        flyPos.Y = foot.Y - flyFoot;
        if (flyBounces++ > 0 || flyVel.Y > -SOFT_LANDING)
        {
            (flyRest, flyVel) = (0, default);
            World.I.DragDust(foot, dir: 1, strength: 0.3f);
            World.I.DragDust(foot, dir: -1, strength: 0.3f);
            return;
        }
        // The part bounces.
        flyVel *= new Vector2(0.5f, -0.3f);
        World.I.DragDust(foot, Maths.Side(flyVel.X), strength: 0.25f);
    }

    /// <summary>Leaves smoke behind a machine's part, and drops behind a creature's.</summary>
    void Trail(float dt)
    {
        for (trailClock -= dt; trailClock <= 0; trailClock += TRAIL_GAP)
        {
            var foot = flyPos + new Vector2(0, flyFoot);
            if (Machine)
                Motes.Emit(foot + new Vector2(0, 3), new(wind, 8), life: Vary(0.6f, 1), SMOKE.WithAlpha(0.45f), size: 1.5f,
                    Motes.Look.Puff, drag: 1, grow: 2, order: SMOKE_ORDER);
            else
                Motes.Emit(foot + new Vector2(0, 2), 0.1f * flyVel, life: Vary(0.5f, 0.9f), tint.WithAlpha(0.9f), size: 1.5f,
                    accel: new(0, -GRAVITY), drag: 0.5f, order: DROPS_ORDER, floor: 0.75f);
        }
    }
}
