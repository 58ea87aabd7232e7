namespace Tarnwel;

/// <summary>Animates a far picture while it is seen.</summary>
public sealed class SceneryMotion : Component
{
    const float FPS = 10;

    public Sprite[] Frames;
    SpriteRenderer picture;

    protected override void OnBegin() => picture = Object.Get<SpriteRenderer>();

    protected override void OnFrame()
    {
        if (picture.Seen) picture.Sprite = Frames[(int)(WorldTime.Now * FPS) % Frames.Length];
    }
}
