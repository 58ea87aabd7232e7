namespace Tarnwel;

// Loops that sound for as long as somebody asks for them in every frame.
public sealed partial class Sfx
{
    /// <summary>Rate at which a loop fades in and out, per second.</summary>
    const float HOLD_FADE = 3;

    /// <summary>Volume below which a loop that nobody asks for has faded out.</summary>
    const float GONE = 0.002f;

    sealed class Held
    {
        /// <summary>The sources that play it, one for each clip.</summary>
        public readonly List<AudioSource> srcs = [];

        /// <summary>Random factor on the pitch of each source.</summary>
        public readonly List<float> jit = [];
        public List<AudioClip> clips;

        /// <summary>Frame in which the loop was last asked for.</summary>
        public int frame;

        /// <summary>Place in the world, and factors on volume and pitch, as they were last asked for.</summary>
        public float x, y, gain = 1, pitch = 1;

        /// <summary>Factor on the pitch, which changes by a step each time that the loop begins or starts over.</summary>
        public float walk;

        /// <summary>Whether it sounds in orbit, not on the ground: each has heights of its own at which it is heard.</summary>
        public bool orbit;

        /// <summary>Sample at which the first clip was in the last frame, to notice when it starts over; −1 for none.</summary>
        public int lastSample = -1;

        /// <summary>Whether somebody asks for the loop in this frame, or did in the last one.</summary>
        public bool Asked => Time.ScriptFrame - frame <= 1;

        public float Loudest()
        {
            float loudest = 0;
            foreach (var source in srcs) loudest = Math.Max(loudest, source.Volume);
            return loudest;
        }

        public void Silence()
        {
            foreach (var source in srcs) source.DiscardNow();
            srcs.Clear();
            jit.Clear();
        }
    }

    readonly Dictionary<(object owner, string id), Held> held = [];
    readonly List<(object owner, string id)> dropped = new(16);

    /// <summary>Keeps a loop going for this frame; it fades out when the calls stop.</summary>
    /// <param name="y">Height of the sound; NaN for that of the ground, or of the orbit's scene within an orbit scope.</param>
    public static void Hold(object owner, string id, float x, float gain = 1, float pitch = 1, float y = float.NaN)
    {
        if (!I.Lives() || !owner.Lives() || float.IsNaN(x) || IsMuted(id)) return;
        // A sound that beats is played again and again instead of looping.
        if (IsPulse(id))
        {
            I.DropHeld(owner, id);
            Pulse(owner, id, x, pace: 1, gain, y, sure: false, pitch);
        }
        else if (I.HeldFor(owner, id, x) is { } loop)
        {
            WalkTouch(id);
            bool orbit = World.InOrbitScope;
            (loop.frame, loop.x, loop.y, loop.orbit) = (Time.ScriptFrame, x, SpotY(y, orbit), orbit);
            (loop.gain, loop.pitch) = (Maths.Clamp01(gain), pitch);
        }
    }

    /// <summary>
    /// Keeps the loop of a whole stretch of the world going: inside it is heard everywhere, outside from its nearer end.
    /// </summary>
    public static void Zone(object owner, string id, float lo, float hi)
    {
        if (!I.Lives() || !World.I.Lives() || World.EarthAway) return;
        // Of two players, one may be nearer to the left end and the other to the right. One in space hears nothing down here.
        float leftEar = GroundEar(lo), rightEar = GroundEar(hi);
        float left = Math.Clamp(leftEar, lo, hi), right = Math.Clamp(rightEar, lo, hi);
        float toLeft = Math.Abs(left - leftEar), toRight = Math.Abs(right - rightEar);
        if (Math.Min(toLeft, toRight) < Hearing(id)) Hold(owner, id, toLeft <= toRight ? left : right);
    }

    /// <summary>Returns the x of the ear that is nearest to a place on the ground.</summary>
    static float GroundEar(float x) => World.I.EarFor(x, y: 0, orbit: false, out _, out _);

    /// <summary>Returns the running loop, brought up to date, or a new one; null if it may not begin.</summary>
    Held HeldFor(object owner, string id, float x)
    {
        var layers = Layers(id);
        if (held.TryGetValue((owner, id), out var loop))
        {
            if (!Same(layers, loop.clips)) Sound(loop, id, layers, loop.Loudest());
            if (!loop.Asked) loop.walk = WalkRatio(id);
            return loop;
        }
        if (!Open || layers.Count == 0) return null;
        loop = new() { walk = WalkRatio(id) };
        Sound(loop, id, layers, vol: 0);
        Remember(id, layers[0].Alive()?.Name ?? id, x);
        return held[(owner, id)] = loop;
    }

    /// <summary>Starts a loop's clips at random places, so that two loops of one kind don't sound as one.</summary>
    void Sound(Held loop, string id, List<AudioClip> layers, float vol)
    {
        loop.Silence();
        loop.clips = layers;
        foreach (var clip in layers)
        {
            if (!clip.Lives()) continue;
            CheckName(id, clip);
            var source = AddSource();
            float jitter = Jitter();
            (source.Clip, source.Loop, source.Volume, source.Pitch) = (clip, true, vol, jitter * loop.walk);
            source.Seconds = Roll(0, clip.Seconds);
            source.Play();
            if (paused) source.Pause();
            loop.srcs.Add(source);
            loop.jit.Add(jitter);
        }
        loop.lastSample = loop.srcs is [var first, ..] ? first.ClipFrame : -1;
    }

    static bool Same(List<AudioClip> a, List<AudioClip> b)
    {
        if (a == b) return true;
        if (a.Count != b.Count) return false;
        for (int i = 0; i < a.Count; i++)
            if (a[i] != b[i]) return false;
        return true;
    }

    void FreezeHeld(bool stop)
    {
        foreach (var (_, loop) in held)
            foreach (var source in loop.srcs)
                if (stop) source.Pause();
                else source.Resume();
    }

    void TickHeld()
    {
        if (held.Count == 0) return;
        float fade = Ease.Approach(HOLD_FADE * Time.RealDelta);
        foreach (var (key, loop) in held)
            if (paused) Outwait(loop, key.id);
            else if (!Tend(loop, key.owner, key.id, fade)) dropped.Add(key);
        foreach (var (owner, id) in dropped) DropHeld(owner, id);
        dropped.Clear();
    }

    /// <summary>
    /// Keeps a loop and its pitch alive during a pause, in which its owner may not ask for it. A loop that was fading before the
    /// pause goes on fading after it.
    /// </summary>
    static void Outwait(Held loop, string id)
    {
        // In the pause's first frame, a loop that was alive until then was last asked for up to two frames ago.
        const int ALIVE = 2;
        if (Time.ScriptFrame - loop.frame > ALIVE) return;
        loop.frame = Time.ScriptFrame;
        WalkTouch(id);
    }

    /// <summary>Updates a loop's volume, side and pitch; returns false once it has faded out.</summary>
    static bool Tend(Held loop, object owner, string id, float fade)
    {
        bool alive = owner.Lives() && loop.Asked, on = Cfg.SfxOn;
        float target = 0, pan = 0;
        var spot = new Spot(loop.x, loop.y, loop.orbit, LOUD.Contains(id), Reach(id));
        if (alive && on) target = loop.gain * Volume * Gain(spot, out pan);
        if (alive) WalkCircle(loop, id);
        for (int i = 0; i < loop.srcs.Count; i++)
        {
            var source = loop.srcs[i];
            // Out of reach or fading out, it stays on its side.
            if (target > 0) source.Pan = pan;
            source.Pitch = loop.jit[i] * loop.pitch * loop.walk;
            source.Volume = on ? source.Volume + fade * (target - source.Volume) : 0;
        }
        return alive || loop.Loudest() >= GONE;
    }

    /// <summary>Changes the pitch by a step whenever the clip starts over.</summary>
    static void WalkCircle(Held loop, string id)
    {
        if (!walks.ContainsKey(id) || loop.srcs is not [{ Clip: not null } first, ..]) return;
        int sample = first.ClipFrame;
        if (loop.lastSample >= 0 && sample < loop.lastSample) loop.walk = WalkRatio(id);
        loop.lastSample = sample;
    }

    void DropHeld(object owner, string id)
    {
        if (held.Remove((owner, id), out var loop)) loop.Silence();
    }
}
