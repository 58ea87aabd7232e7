namespace Tarnwel;

/// <summary>The flash in an orb's eye as it fires. It stays where it began.</summary>
public sealed class TurretMuzzle : Component
{
    /// <summary>Frames per second of the flash.</summary>
    const float FPS = 26;

    /// <summary>Strength of the flash's light.</summary>
    const float SHINE = 2;

    /// <summary>Radius of the flash's light in pixels.</summary>
    const float SHINE_REACH = 130;

    static readonly Color GLOW = new(1, 0.5f, 0.34f);

    Sprite[] frames;
    SpriteRenderer sr;
    Vector2 eye;

    /// <summary>Frame of the flash that is shown, with fractions.</summary>
    float frame;

    public void Init(Vector2 at)
    {
        eye = at;
        frames = Tex.Frames("turret_muzzle");
        sr = Object.AddSprite("sprite", World.LitMaterial, Entity.ORDER_SHOT + 1, frames.FirstOrDefault());
        Object.Position = at - new Vector2(0, (sr.Sprite?.Rect.H ?? 0) / 2);
    }

    protected override void OnFrame()
    {
        frame += FPS * Time.Delta;
        if (frame >= frames.Length)
        {
            Object.Discard();
            return;
        }
        sr.Sprite = frames[(int)frame];
        ShotLights.Shine(eye, GLOW, SHINE * (1 - frame / frames.Length), SHINE_REACH);
    }
}
