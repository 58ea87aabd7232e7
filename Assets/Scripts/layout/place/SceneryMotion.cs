namespace Tarnwel;

/// <summary>Plays the frames of a city or landmark behind the hills in a loop, while its picture is on screen.</summary>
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
