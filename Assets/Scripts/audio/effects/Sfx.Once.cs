using System.Globalization;

namespace Tarnwel;

// Sounds that play once.
public sealed partial class Sfx
{
    /// <summary>Volume below which a sound isn't begun, before the volume setting is applied.</summary>
    const float FAINT = 0.01f;

    /// <summary>Volume below which a sound isn't begun, after the volume setting was applied.</summary>
    const float SILENT = 0.001f;

    /// <summary>Seconds in which a sound fades that is cut off.</summary>
    const float CUT_FADE = 0.05f;

    /// <summary>Seconds within which a sound that Step plays again is a semitone higher.</summary>
    const float STEP_GAP = 1.6f;

    /// <summary>Maximum semitones that Step climbs: an octave.</summary>
    const int STEP_MAX = 12;

    /// <summary>Voices that the notes of the menu's melody may have at a time.</summary>
    const int NOTE_VOICES = 6;

    /// <summary>
    /// Pan of the sounds that tell how playing over the network stands: they come from the corner with its sign (NetSign). CORNER
    /// is how their names begin.
    /// </summary>
    const float CORNER_PAN = 0.3f;
    const string CORNER = "coop_net_";

    /// <summary>
    /// Sounds that come in crowds, and how many of each are heard at a time. For them there is no minimum time between two starts.
    /// </summary>
    [Lasting(Because.CATALOG)]
    static readonly Dictionary<string, int> CROWD = new() { ["die_sandfleas"] = 8, ["loader_dot"] = 8, ["loader_glyph"] = 8 };

    /// <summary>Minimum seconds from the start of a hit's sound to its next one.</summary>
    const float HIT_GAP = 0.2f;

    /// <summary>Sounds of hits on big things. A laser hits in every frame, and would drown all else without the gap.</summary>
    [Lasting(Because.CATALOG)]
    static readonly HashSet<string> HITS = ["rift_hurt", "roller_chip", "salt_arm_hit"];

    /// <summary>Real time in seconds at which each sound last began.</summary>
    readonly Dictionary<string, double> lastAt = [];

    /// <summary>Semitones to which Step has climbed with each sound, and the real time when it last played that.</summary>
    readonly Dictionary<string, (int step, double at)> ladder = [];

    /// <summary>For each sound whose clips take turns: how often it has played.</summary>
    readonly Dictionary<string, int> turnAt = [];

    /// <summary>Plays a sound at a place.</summary>
    /// <param name="y">Height of the place; NaN for the ground, or for the orbit's height up there.</param>
    public static void At(string id, float x, float y = float.NaN)
    {
        if (!Open || float.IsNaN(x)) Refuse(id, "звук выключен или мир молчит");
        else if (!I.PlayInPlace(id, SpotOf(id, x, y), owner: null, CROWD.GetValueOrDefault(id))) Refuse(id, "далеко от уха");
    }

    /// <summary>Plays a sound that follows its owner, who can cut it off.</summary>
    public static void From(object owner, string id, float x, float y = float.NaN)
    {
        if (Open && !float.IsNaN(x)) I.PlayInPlace(id, SpotOf(id, x, y), owner, cap: 0);
    }

    /// <summary>Plays a sound whose pitch climbs with quick repeats.</summary>
    public static void Step(string id, float x, float y = float.NaN)
    {
        if (!Open || float.IsNaN(x)) return;
        var spot = SpotOf(id, x, y) with { Loud = false };
        float gain = Gain(spot, out float pan);
        if (gain <= FAINT) return;
        if (IsPulse(id)) I.Keep(id, spot.X, spot.Y, owner: null);
        // Once begun, it fades with the distance as usual sounds do.
        else I.Play(id, gain, pan, spot with { Carry = 1 }, pitch: I.Climb(id));
    }

    /// <summary>Plays a sound that is equally loud at every x, such as one from the sky.</summary>
    public static void Sky(string id)
    {
        if (!Open) return;
        var spot = SpotOf(id, float.NaN, float.NaN);
        float gain = Maths.Clamp01(1 - Dy(spot.Y, spot.InOrbit, float.NaN) / Hearing(id));
        if (gain <= FAINT) return;
        if (!IsPulse(id)) I.Play(id, gain, pan: 0, spot);
        else if (World.I.Lives()) I.Keep(id, World.I.OwnEarX, spot.Y, owner: null);
    }

    /// <summary>Plays a sound of the interface: without a place, and even while the game is paused.</summary>
    public static void Ui(string id) => OfUi(id, id.StartsWith(CORNER, StringComparison.Ordinal) ? CORNER_PAN : 0);

    /// <summary>Like Ui, for an owner who may end the sound early with Cut.</summary>
    public static void UiFrom(object owner, string id) => OfUi(id, owner: owner);

    /// <summary>Plays a note of the menu's melody. If too many still ring, the one that is nearest to its end makes way.</summary>
    public static void UiPitch(string id, float pitch)
    {
        OfUi(id, pitch: pitch, cap: NOTE_VOICES + 1);
        if (On && I.Sounding(id) > NOTE_VOICES)
            I.voices.Where(v => v.id == id && v.Busy && !v.Fading).MaxBy(v => v.source.Seconds).Cut();
    }

    static void OfUi(string id, float pan = 0, float pitch = 1, object owner = null, int cap = 0)
    {
        if (On) I.Play(id, gain: 1, pan, Spot.None, world: false, pitch, owner, cap);
    }

    /// <summary>Lets an owner's sound fade out at once.</summary>
    public static void Cut(object owner, string id)
    {
        if (!I.Lives() || owner == null) return;
        I.DropPulse(owner, id);
        foreach (var voice in I.voices)
            if (voice.owner == owner && voice.id == id && !voice.Fading && voice.Busy) voice.Cut();
    }

    /// <summary>Returns the seconds of a sound's longest clip.</summary>
    /// <param name="shipped">Whether to measure only the game's own clips, which are alike on all machines.</param>
    public static float Length(string id, bool shipped = false)
    {
        float longest = 0;
        if (!I.Lives()) return 0;
        foreach (var clip in shipped ? Shipped(id) : Layers(id))
            if (clip.Lives()) longest = Math.Max(longest, clip.Seconds);
        return longest;
    }

    /// <summary>Plays a sound at a place; returns false if it is too far away to be heard.</summary>
    bool PlayInPlace(string id, in Spot spot, object owner, int cap)
    {
        float gain = Gain(spot, out float pan);
        if (gain <= FAINT) return false;
        if (IsPulse(id)) Keep(id, spot.X, spot.Y, owner);
        else Play(id, gain, pan, spot, world: true, pitch: 1, owner, cap);
        return true;
    }

    /// <summary>Returns the pitch for the next of some quick repeats; 1 for sounds whose pitch walks in its own way.</summary>
    float Climb(string id)
    {
        if (walks.ContainsKey(id)) return 1;
        double now = Time.RealNow;
        bool goesOn = ladder.TryGetValue(id, out var last) && now - last.at <= STEP_GAP;
        int step = goesOn ? Math.Min(last.step + 1, STEP_MAX) : 0;
        ladder[id] = (step, now);
        return PitchWalkState.Ratio(step);
    }

    /// <summary>Plays a sound's clips, all together or the next in turn.</summary>
    /// <param name="world">False for a sound of the interface, which doesn't pause with the world.</param>
    /// <param name="cap">Number of voices that the sound may have; 0 for the usual number.</param>
    void Play(string id, float gain, float pan, in Spot spot, bool world = true, float pitch = 1, object owner = null,
        int cap = 0)
    {
        var layers = Layers(id);
        bool turns = layers.Count > 1 && Turns(id);
        if (cap < 1) cap = PerSound * (turns ? 1 : layers.Count);
        if (!MayBegin(id, gain, layers, cap)) return;

        lastAt[id] = Time.RealNow;
        if (world) Remember(id, layers[0].Alive()?.Name ?? id, spot.X);
        if (TraceCalls) Trace(id);
        pitch *= WalkRatio(id);
        int turn = turns ? NextTurn(id) % layers.Count : -1;
        for (int i = 0; i < layers.Count; i++)
            if (turn < 0 || turn == i)
                Take(id, layers[i], gain, pan, world ? pitch * Jitter() : pitch, spot, world, owner).source.Play();
    }

    int NextTurn(string id)
    {
        int turn = turnAt.GetValueOrDefault(id);
        turnAt[id] = turn + 1;
        return turn;
    }

    bool MayBegin(string id, float gain, List<AudioClip> layers, int cap)
    {
        if (!Cfg.SfxOn || IsMuted(id)) return Refuse(id, "звуки выключены или строка заглушена");
        if (Volume * gain <= SILENT) return Refuse(id, "громкость ноль");
        if (layers.Count == 0)
            return Refuse(id, tryOn.ContainsKey(id) ? "примерка: строка молчит" : "нет ни примерки, ни внесённого файла");
        float gap = HITS.Contains(id) ? HIT_GAP : Cfg.repeatGap;
        if (!CROWD.ContainsKey(id) && lastAt.TryGetValue(id, out double last) && Time.RealNow - last < gap)
            return Refuse(id, "повтор чаще «Повтор не чаще»");
        int sounding = Sounding(id);
        return sounding < cap || Refuse(id, TraceCalls ? "заняты все голоса строки: " + sounding : null);
    }

    int Sounding(string id)
    {
        int count = 0;
        foreach (var voice in voices)
            if (voice.id == id && voice.Busy && !voice.Fading && voice.source.Volume > FAINT) count++;
        return count;
    }

    /// <summary>Logs why a sound stays silent, if calls are traced. Always returns false.</summary>
    static bool Refuse(string id, string why)
    {
        if (TraceCalls) Log.Info(Clocked(id) + " НЕ ПРОЗВУЧАЛ: " + why);
        return false;
    }

    static void Trace(string id)
    {
        string trial = tryOn.ContainsKey(id) ? " (примерка) " : " ";
        Log.Info(Clocked(id) + trial + Environment.StackTrace.ReplaceLineEndings("|"));
    }

    static string Clocked(string id) => $"Sfx[{Time.Now.ToString("F1", CultureInfo.InvariantCulture)}] {id}";
}
