namespace Tarnwel;

// Walking, kneeling, chewing and rising.
public sealed partial class Camel
{
    /// <summary>Frames per second of chewing, and of kneeling and rising.</summary>
    const float CHEW_FPS = 7, KNEEL_FPS = 12;

    /// <summary>How long a camel stands before it chews, in frames of chewing, of which a second has CHEW_FPS.</summary>
    const float CHEW_WAIT = 0.4f;

    /// <summary>How hard each frame of kneeling or rising shakes the sand in the hump, 0 to 1.</summary>
    const float POSE_STIR = 0.8f;

    /// <summary>Opacity, and pixels of a step, up to which a camel makes no sound.</summary>
    const float SILENT_ALPHA = 0.05f, SILENT_STEP = 0.001f;

    /// <summary>
    /// clip: frames that the current pose has run; below 0 while the camel stands before it chews. walked: frames of the walk's
    /// cycle that have run.
    /// </summary>
    float clip, walked;

    /// <summary>Sets the frame of the cycle with which the camel starts to walk.</summary>
    public void Stagger(float frames) => walked = frames;

    public void Place(float x, bool lying)
    {
        X = x;
        Take(lying ? Pose.Lie : Pose.Stand);
        Resettle();
    }

    /// <summary>Moves a walking camel to x. The frame follows the distance, so that the feet stay planted at any pace.</summary>
    public void WalkTo(float x)
    {
        float step = Math.Abs(x - X);
        X = x;
        if (Now != Pose.Walk) Take(Pose.Walk);
        int cycle = sheet.Count - 1;    // in the last frame the camel stands
        float humpWas = sheet.Hump[frame].Y;
        walked = (walked + step * cycle / CamelData.STRIDE) % cycle;
        Show((int)walked);
        if (Math.Abs(sheet.Hump[frame].Y - humpWas) > 0.5f && Time.Delta > 0)
            Stir(Maths.Clamp01(step / Time.Delta / Math.Max(1, GameConfig.I.resources.caravanSpeed)));
        if (Alpha > SILENT_ALPHA && step > SILENT_STEP) Sfx.Hold(this, "camel_walk", X, Alpha);
    }

    public void Stop()
    {
        if (Now != Pose.Walk) return;
        Take(Pose.Stand);
        clip = -CHEW_WAIT;
    }

    void TickRest(float dt)
    {
        if (Now == Pose.Stand && !Done && owner.MayKneel(this))
        {
            Take(Pose.Kneel);
            Sfx.At("camel_kneel", X);
        }
        else if (Now == Pose.Lie && Done)
        {
            Take(Pose.Rise);
            Sfx.At("camel_rise", X);
        }
        else if (Now is Pose.Stand or Pose.Lie) Chew(dt);
    }

    void Chew(float dt)
    {
        clip += dt * CHEW_FPS;
        // Below 0 the camel still waits.
        if (clip < 0) return;
        clip %= sheet.Count;
        Show((int)clip);
    }

    void TickTransition(float dt)
    {
        if (Now is not (Pose.Kneel or Pose.Rise)) return;
        clip += dt * KNEEL_FPS;
        int next = (int)clip;
        if (next >= sheet.Count) Take(Now == Pose.Kneel ? Pose.Lie : Pose.Stand);
        else if (next != frame)
        {
            Show(next);
            Stir(POSE_STIR);
        }
    }
}
