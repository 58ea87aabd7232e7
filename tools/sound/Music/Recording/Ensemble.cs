using System.Numerics;
using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Plays the passages of one piece. To be quick, it makes each passage once, and each note only at a few steps of force:
/// the rest is adding up.
/// </summary>
/// <param name="solo">the only instrument to be heard, or null for all</param>
sealed class Ensemble(Piece piece, Instrument? solo = null)
{
    /// <summary>Step between the forces for which notes are made; in between they are only turned up or down.</summary>
    const double ForceStep = 0.2;

    /// <summary>Maximum seconds by which a musician is late, as people are.</summary>
    const double Late = 0.009;

    /// <summary>Share by which the force of a note varies at random.</summary>
    const double Uneven = 0.07;

    /// <summary>Seconds below which a note is quick. Quick notes follow each other so closely that equal ones would be noticed.</summary>
    const double Quick = 0.4;

    /// <summary>Variants in which each quick note is made.</summary>
    const int Takes = 3;

    /// <summary>Hertz below which everything is filtered out.</summary>
    const double Rumble = 25;

    readonly Dictionary<(Instrument, int Pitch, int Samples, int ForceSteps, int Take), Signal[]> sounds = [];
    readonly Dictionary<string, Stereo> played = [];

    /// <summary>The passages one after another, and what rings on after the last.</summary>
    public Stereo Play(Passage[] passages)
    {
        var placed = passages.Select((p, i) => (Sound: Play(p), At: LengthOf(passages[..i]))).ToList();
        var all = Blank(placed.Max(p => p.At + p.Sound.Left.Length));
        foreach (var (sound, at) in placed)
        {
            Add(all.Left, sound.Left, at, 1);
            Add(all.Right, sound.Right, at, 1);
        }
        return all;
    }

    /// <summary>Samples up to the last bar line.</summary>
    public int LengthOf(Passage[] passages) => passages.Sum(p => Signal.Samples(p.Harmony.Beats * BeatSeconds(p)));

    /// <summary>Adds a sound to "sum", in place, from the sample "at" on. All of it must fit in there.</summary>
    public static void Add(Signal sum, Signal sound, int at, double gain)
    {
        ReadOnlySpan<float> from = sound.Data;
        var to = sum.Data.AsSpan(at, from.Length);
        int i = 0;
        for (; i <= from.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(to[i..]) + new Vector<float>(from[i..]) * (float)gain).CopyTo(to[i..]);
        for (; i < from.Length; i++) to[i] += from[i] * (float)gain;
    }

    static Stereo Blank(int length) => new(new Signal(length), new Signal(length));

    double BeatSeconds(Passage passage) => 60 / piece.Tempo * passage.BeatStretch;

    Stereo Play(Passage passage)
    {
        if (played.TryGetValue(passage.Name, out var known)) return known;
        var strokes = passage.Parts.Where(part => solo == null || part.Key == solo)
            .SelectMany(part => part.Value.Select(note => Strike(passage, part.Key, note))).ToList();
        int length = strokes.Select(s => s.At + s.Sound.Max(side => side.Length)).Append(LengthOf([passage])).Max();
        Stereo dry = Blank(length), send = Blank(length);
        foreach (var (instrument, sound, at, gain) in strokes)
        {
            var (right, left) = Math.SinCos((instrument.Side + 1) * Math.PI / 4);
            Add(dry.Left, sound[0], at, gain * left);
            Add(dry.Right, sound[^1], at, gain * right);
            Add(send.Left, sound[0], at, gain * left * instrument.Wet);
            Add(send.Right, sound[^1], at, gain * right * instrument.Wet);
        }
        var room = piece.Room.Echo(send.Left, send.Right);
        return played[passage.Name] = new(Finish(room.Left, dry.Left), Finish(room.Right, dry.Right));
    }

    /// <summary>
    /// Returns a note's sound, one signal or left and right; the sample of the passage at which it begins; and how loud it is.
    /// </summary>
    (Instrument Instrument, Signal[] Sound, int At, double Gain) Strike(Passage passage, Instrument instrument, Note note)
    {
        var hand = new Rng($"{passage.Name} {instrument.Name} {note.Pitch} {note.Beat:0.000}");
        double beat = BeatSeconds(passage), start = Swung(note.Beat), seconds = (Swung(note.Beat + note.Length) - start) * beat;
        int forceSteps = Math.Max(1, (int)Math.Round(note.Force / ForceStep));
        int take = seconds < Quick ? (int)(hand.Next() * Takes) : 0;
        var key = (instrument, note.Pitch, Signal.Samples(seconds), forceSteps, take);
        if (!sounds.TryGetValue(key, out var sound))
        {
            Signal Side(int side) =>
                instrument.Sound(new($"{instrument.Name} {note.Pitch} {take} {side}"), note.Hz, seconds, forceSteps * ForceStep);
            sounds[key] = sound = instrument.Wide ? [Side(0), Side(1)] : [Side(0)];
        }
        double gain = instrument.Level * hand.Near(note.Force, Uneven) / (forceSteps * ForceStep);
        return (instrument, sound, Signal.Samples(start * beat + hand.Next() * Late), gain);
    }

    /// <summary>The beat at which a note is played: those between the beats come late.</summary>
    double Swung(double beat) => beat + piece.Swing * (1 - Math.Abs(2 * (beat % 1) - 1));

    /// <summary>Adds the dry sound to its echoes, takes the rumble out, and lets the last of the echoes die.</summary>
    static Signal Finish(Signal echoes, Signal dry)
    {
        const int fade = Signal.Rate / 4;
        const float follow = (float)(2 * Math.PI * Rumble / Signal.Rate);
        Add(echoes, dry, 0, 1);
        float[] data = echoes.Data;
        double slow = 0;
        for (int i = 0; i < data.Length; i++) data[i] -= (float)(slow += (data[i] - slow) * follow);
        for (int i = 0; i < fade; i++) data[^(i + 1)] *= (float)i / fade;
        return echoes;
    }
}
