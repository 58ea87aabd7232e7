namespace Tarnwel;

/// <summary>The goo that a spit leaves. It spreads, glistens and dries, and harms nobody.</summary>
public class RiftPuddle : Component
{
    /// <summary>Number of frames in which the puddle spreads, in which it glistens, and in all.</summary>
    const int SPREAD = 6, HOLD = 4, FRAMES = 16;

    const int ORDER = 316;

    /// <summary>Frames per second while the goo spreads, glistens and dries.</summary>
    const float SPREAD_FPS = 14, HOLD_FPS = 5, DRY_FPS = 8;

    SpriteRenderer picture;
    Sprite[] frames;

    /// <summary>Seconds since the puddle landed, and seconds for which it glistens.</summary>
    float t, hold;

    public static void Drop(SceneObject stage, float x)
    {
        new SceneObject("RiftPuddle", stage) { Position = new(Maths.Round(x), 0) }.Add<RiftPuddle>().Init();
        Sfx.At("rift_puddle", x);
    }

    void Init()
    {
        (frames, hold) = (Tex.Maybe("rift_spit_puddle"), Math.Max(0, GameConfig.I.bosses.riftPuddleLife));
        picture = Object.AddSprite("puddle", World.LitMaterial, ORDER, Tex.Pick(frames, 0));
    }

    protected override void OnFrame()
    {
        t += Time.Delta;
        float lying = t - SPREAD / SPREAD_FPS;
        int frame;
        if (lying < 0) frame = (int)(SPREAD_FPS * t);
        else if (lying < hold) frame = SPREAD + (int)(HOLD_FPS * lying) % HOLD;
        else frame = SPREAD + HOLD + (int)(DRY_FPS * (lying - hold));
        if (frame >= FRAMES || frames is not { Length: >= FRAMES }) Object.Discard();
        else picture.Sprite = frames[frame];
    }
}
