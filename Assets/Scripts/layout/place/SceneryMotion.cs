namespace Tarnwel;

/// <summary>Something moves in a far picture: while it is seen, its frames go round.</summary>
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
