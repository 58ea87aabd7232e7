namespace Tarnwel;

/// <summary>The picture of an old backpack that falls off: it hops up and back, bounces, lies a while and melts away.</summary>
public sealed class PackShed : Component
{
    /// <summary>Pixels per second squared at which the backpack falls.</summary>
    const float GRAVITY = 320;

    /// <summary>Speed backwards at the start, as a share of that upwards.</summary>
    const float BACK = 0.55f;

    /// <summary>Share of its falling speed with which the backpack bounces up.</summary>
    const float REBOUND = 0.32f;

    /// <summary>Pixels per second below which a landing doesn't bounce.</summary>
    const float SETTLE_VY = 40;

    SpriteRenderer sr;
    Vector2 vel;

    /// <summary>Height at which the picture's lower edge comes to rest.</summary>
    float floorY;

    /// <summary>True from the first touch of the ground on, though the backpack may still bounce.</summary>
    bool landed;

    /// <summary>Seconds on the ground; −1 while the backpack falls.</summary>
    float lieT = -1;

    /// <summary>Drops a backpack's picture. The picture is destroyed with it.</summary>
    /// <param name="corner">World place of the picture's lower left corner.</param>
    /// <param name="facing">Side to which the hero looks, −1 or 1; the backpack falls off to the other one.</param>
    public static void Drop(SceneObject parent, Texture pic, Vector2 corner, int facing, float groundY, int order)
    {
        var o = new SceneObject("pack_shed", parent);
        var shed = o.Add<PackShed>();
        shed.sr = o.Add<SpriteRenderer>();
        shed.sr.Sprite = new(pic, new(0, 0, pic.Width, pic.Height), default);
        OwnedAssets.Hold(o, pic, shed.sr.Sprite);
        (shed.sr.Material, shed.sr.Order) = (World.LitMaterial, order);
        (o.Position, o.Z) = (corner, 0);
        shed.floorY = groundY - LowestRow(pic);
        float hop = GameConfig.I.pack.workshopShedHop;
        shed.vel = new(facing < 0 ? BACK * hop : -BACK * hop, hop);
    }

    /// <summary>Returns the lowest row of a picture that isn't empty.</summary>
    public static int LowestRow(Texture pic)
    {
        var pixels = pic.Pixels;
        for (int k = 0; k < pixels.Length; k++)
            if (pixels[k].A > 0) return k / pic.Width;
        return 0;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (dt <= 0 || !sr.Lives()) return;
        if (lieT < 0) Fall(dt);
        else Melt(dt);
    }

    void Fall(float dt)
    {
        vel.Y -= GRAVITY * dt;
        var at = Object.Position + vel * dt;
        if (vel.Y < 0 && at.Y <= floorY)
        {
            if (!landed) Sfx.At("workshop_old_drop", at.X + sr.Sprite.Rect.W / 2);
            landed = true;
            if (vel.Y < -SETTLE_VY) vel = new(vel.X * 0.5f, vel.Y * -REBOUND);
            else (vel, lieT) = (default, 0);
            at.Y = floorY;
        }
        Object.Position = at;
    }

    void Melt(float dt)
    {
        var cfg = GameConfig.I.pack;
        lieT += dt;
        float left = 1 - (lieT - cfg.workshopShedLie) / Math.Max(cfg.workshopShedFade, 0.01f);
        if (left <= 0) Object.Discard();
        else if (left < 1) sr.Color = sr.Color.WithAlpha(left * left * (3 - 2 * left));
    }
}
