namespace Tarnwel;

// Sounds that beat: each stroke is handed to the audio clock beforehand, so that slow frames don't break the rhythm.
public sealed partial class Sfx
{
    /// <summary>Frames in which a rhythm must be asked for before it begins, so that a stray call starts none.</summary>
    const int PULSE_CALLS = 3;

    /// <summary>Seconds by which strokes are scheduled ahead.</summary>
    const double PULSE_AHEAD = 0.12;

    /// <summary>Seconds from the moment when a rhythm begins to its first stroke.</summary>
    const double FIRST = 0.03;

    /// <summary>Share of the time between two strokes that a stroke may last.</summary>
    const double STROKE = 0.97;

    /// <summary>Minimum strokes per second.</summary>
    const float SLOWEST_RATE = 0.5f;

    /// <summary>Number of strokes for which a sound goes on beating that was asked for once.</summary>
    const float KEPT_STROKES = 1.5f;

    /// <summary>Minimum seconds for which such a sound goes on.</summary>
    const float KEPT_TIME = 0.4f;

    sealed class PulseState
    {
        /// <summary>Frame in which the rhythm was last asked for.</summary>
        public int frame = -1;

        /// <summary>Number of frames in which it was asked for since it last fell silent.</summary>
        public int calls;

        /// <summary>Strokes so far, for a sound whose clips take turns.</summary>
        public int turn;

        /// <summary>
        /// As last asked for: world place, strokes per second, share of the full volume, factor on the pitch, and whether the place
        /// is in orbit.
        /// </summary>
        public float x, y, rate, gain = 1, pitch = 1;
        public bool orbit;

        /// <summary>Time of the next stroke by the audio clock, in seconds; −1 for none.</summary>
        public double next = -1;

        /// <summary>Real time at which the sound ends unless somebody asks for it again.</summary>
        public double until = -1;

        /// <summary>Strokes that were scheduled and haven't begun.</summary>
        public readonly List<(Voice voice, double start)> pending = [];
    }

    readonly Dictionary<(object owner, string id), PulseState> pulses = [];
    readonly List<(object owner, string id)> pulsesDone = new(16);

    /// <summary>Strokes per second; 0 for a sound that doesn't beat.</summary>
    public static float PulseRate(string id) =>
        tryPulse.TryGetValue(id, out float rate) || pulseRate.TryGetValue(id, out rate) ? rate : 0;

    public static bool IsPulse(string id) => PulseRate(id) > 0.01f;

    /// <summary>Returns the pitch of the next stroke. Call it once for each: some sounds change it step by step.</summary>
    public static float PulsePitch(string id) => Jitter() * WalkRatio(id);

    /// <summary>Keeps a sound repeating for this frame, at its own rate times the pace.</summary>
    /// <param name="y">Height of the sound; NaN for the ground's, or the orbit's in orbit.</param>
    /// <param name="sure">Whether to begin at once.</param>
    public static void Pulse(object owner, string id, float x, float pace = 1, float gain = 1, float y = float.NaN,
        bool sure = false, float pitch = 1)
    {
        float rate = PulseRate(id) * pace;
        if (!I.Lives() || !owner.Lives() || rate <= 0.01f || float.IsNaN(x) || IsMuted(id)) return;
        if (I.PulseFor(owner, id) is not { } pulse) return;

        bool sounded = pulse.calls >= PULSE_CALLS;
        if (pulse.frame != Time.ScriptFrame) pulse.calls++;
        if (sure) pulse.calls = Math.Max(pulse.calls, PULSE_CALLS);
        if (!sounded && pulse.calls >= PULSE_CALLS) Remember(id, clip: id, x);

        bool orbit = World.InOrbitScope;
        (pulse.frame, pulse.x, pulse.y, pulse.orbit) = (Time.ScriptFrame, x, SpotY(y, orbit), orbit);
        (pulse.rate, pulse.gain, pulse.pitch) = (rate, Maths.Clamp01(gain), pitch);
    }

    /// <summary>Returns a sound's rhythm, which starts over if it has run out; null if no sound may begin now.</summary>
    PulseState PulseFor(object owner, string id)
    {
        if (!pulses.TryGetValue((owner, id), out var pulse)) return Open ? pulses[(owner, id)] = new() : null;
        if (Time.ScriptFrame - pulse.frame > 2 && Time.RealNow > pulse.until)
        {
            Unschedule(pulse, id);
            (pulse.calls, pulse.next) = (0, -1);
        }
        return pulse;
    }

    /// <summary>
    /// Lets a beating sound that was asked for once beat for a moment. Of several places in one frame, the nearest is heard.
    /// </summary>
    void Keep(string id, float x, float y, object owner)
    {
        owner ??= this;
        pulses.TryGetValue((owner, id), out var pulse);
        bool askedNow = pulse != null && pulse.frame == Time.ScriptFrame;
        if (askedNow && World.I.Lives() && FromEar(x) > FromEar(pulse.x)) (x, y) = (pulse.x, pulse.y);
        Pulse(owner, id, x, y: y, sure: true);
        if (pulses.TryGetValue((owner, id), out pulse))
            pulse.until = Time.RealNow + Math.Max(KEPT_TIME, KEPT_STROKES / Math.Max(SLOWEST_RATE, pulse.rate));
    }

    static float FromEar(float x) => Math.Abs(x - World.I.EarFor(x, out _));

    /// <summary>Schedules the next strokes of all rhythms, and ends those that nobody asks for any more.</summary>
    /// <param name="on">Whether effects may be heard now; if not, all rhythms end.</param>
    void TickPulses(bool on)
    {
        if (pulses.Count == 0) return;
        double now = Audio.Clock;
        foreach (var (key, pulse) in pulses)
        {
            for (int i = pulse.pending.Count - 1; i >= 0; i--)
                if (pulse.pending[i].start <= now) pulse.pending.RemoveAt(i);
            bool forgotten = Time.ScriptFrame - pulse.frame > 1 && Time.RealNow > pulse.until;
            if (!on || forgotten || !key.owner.Lives()) pulsesDone.Add(key);
            else if (pulse.calls >= PULSE_CALLS) Beat(key.id, pulse, now);
        }
        foreach (var (owner, id) in pulsesDone) DropPulse(owner, id);
        pulsesDone.Clear();
    }

    void Beat(string id, PulseState pulse, double now)
    {
        var spot = new Spot(pulse.x, pulse.y, pulse.orbit, LOUD.Contains(id), Reach(id));
        float gain = pulse.gain * Gain(spot, out float pan);
        if (pulse.next < now) pulse.next = now + FIRST;
        double interval = 1 / Math.Max(SLOWEST_RATE, pulse.rate);
        for (; pulse.next < now + PULSE_AHEAD; pulse.next += interval)
            if (gain > FAINT) Hit(id, pulse, gain, pan, spot, pulse.next, pulse.next + STROKE * interval);
    }

    /// <summary>Schedules one stroke of a rhythm.</summary>
    void Hit(string id, PulseState pulse, float gain, float pan, in Spot spot, double start, double end)
    {
        var layers = Layers(id);
        if (layers.Count == 0 || Volume * gain <= SILENT) return;
        int turn = layers.Count > 1 && Turns(id) ? pulse.turn++ % layers.Count : -1;
        float pitch = PulsePitch(id) * pulse.pitch;
        for (int i = 0; i < layers.Count; i++)
        {
            if (turn >= 0 && turn != i || !layers[i].Lives()) continue;
            var voice = Take(id, layers[i], gain, pan, pitch, spot, world: true, owner: null);
            voice.source.PlayAt(start);
            voice.source.StopAt(end);
            pulse.pending.Add((voice, start));
        }
    }

    void DropPulse(object owner, string id)
    {
        if (pulses.Remove((owner, id), out var pulse)) Unschedule(pulse, id);
    }

    /// <summary>Cancels the strokes that haven't begun. A stroke that has begun plays to its end.</summary>
    static void Unschedule(PulseState pulse, string id)
    {
        foreach (var (voice, start) in pulse.pending)
            if (voice.id == id && start > Audio.Clock) voice.Stop();
        pulse.pending.Clear();
    }
}
