namespace Tarnwel;

/// <summary>The flash in an orb's eye as it fires. It stays where it began.</summary>
public sealed class TurretMuzzle : Component
{
    const float FPS = 26;

    Sprite[] frames;
    SpriteRenderer sr;
    float t;

    public void Init(Vector2 at)
    {
        frames = Tex.Frames("turret_muzzle");
        sr = Object.AddSprite("sprite", World.LitMaterial, Entity.ORDER_SHOT + 1, frames.FirstOrDefault());
        Object.Position = at - new Vector2(0, (sr.Sprite?.Rect.H ?? 0) / 2);
    }

    protected override void OnFrame()
    {
        t += FPS * Time.Delta;
        if (t < frames.Length) sr.Sprite = frames[(int)t];
        else Object.Discard();
    }
}
