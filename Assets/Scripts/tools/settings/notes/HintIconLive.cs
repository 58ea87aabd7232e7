/*
 * Set loads the frames and shows one at once; OnFrame then picks the current one from the clock.
 */
namespace Tarnwel;

/// <summary>Plays a hint's hologram on the settings page, in a pause too.</summary>
public sealed class HintIconLive : Component
{
    const double FRAME_SECONDS = 0.3;

    RawImage img;
    Texture[] frames;
    int shown = -1;

    public void Set(RawImage image, HintHolo.Kind kind)
    {
        (img, frames) = (image, HintHolo.Preview(kind));
        // Off without frames, which also stops OnFrame before it uses a null or empty array.
        img.Enabled = frames is { Length: > 0 };
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!img.Lives() || !img.Enabled) return;
        // With 4 frames at 1.6 s: 5.33 % 4 = 1.33, so frame 1.
        int i = (int)(Time.RealNow / FRAME_SECONDS % frames.Length);
        if (i == shown) return;
        shown = i;
        img.Texture = frames[i];
    }
}
