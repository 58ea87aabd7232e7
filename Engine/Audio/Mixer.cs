using System.Collections.Concurrent;

namespace Tarnwel.Engine;

/// <summary>
/// Adds up all voices. Pull runs on the audio thread; without a device the main thread calls Skip, or Pull to record. The main
/// thread speaks to it only through the queue of orders and single numbers, so that neither ever waits for the other.
/// </summary>
static class Mixer
{
    /// <summary>Frames per second. Here a frame is one sample for each ear.</summary>
    internal const int RATE = 48000;

    /// <summary>Frames that are mixed in one step.</summary>
    internal const int PIECE = 256;

    /// <summary>Maximum number of voices at once. One more ends before it is heard.</summary>
    const int MOST_VOICES = 256;

    static readonly ConcurrentQueue<VoiceOrder> orders = new();
    static readonly List<Voice> voices = new(MOST_VOICES);
    static long clock;

    /// <summary>The common volume at the end of the last output.</summary>
    static float gain;

    /// <summary>Frames put out or skipped so far. It runs on while the sound is paused.</summary>
    internal static long Clock => Volatile.Read(ref clock);

    /// <summary>The common volume that is wanted. The next output slides to it.</summary>
    internal static volatile float Volume = 1;

    /// <summary>Whether all voices are silent and wait, but for those that ignore the pause.</summary>
    internal static volatile bool Paused;

    internal static void Send(in VoiceOrder order) => orders.Enqueue(order);

    /// <summary>Mixes the next frames into the output, as left and right.</summary>
    internal static void Pull(Span<Vector2> output)
    {
        output.Clear();
        TakeOrders(output);
        for (int done = 0; done < output.Length; done += PIECE)
        {
            var piece = output[done..Math.Min(done + PIECE, output.Length)];
            Step(piece, piece.Length);
        }
        Level(output);
    }

    /// <summary>Lets all voices go on as if these frames had been heard.</summary>
    internal static void Skip(int frames)
    {
        TakeOrders([]);
        Step([], frames);
    }

    static void TakeOrders(Span<Vector2> output)
    {
        while (orders.TryDequeue(out var order))
        {
            var voice = order.Voice;
            voice.Obey(order, output);
            if (voice.Listed || !voice.Active) continue;
            if (voices.Count == MOST_VOICES)
            {
                voice.End();
                continue;
            }
            voices.Add(voice);
            voice.Listed = true;
        }
    }

    /// <param name="sum">empty when nobody listens</param>
    static void Step(Span<Vector2> sum, int frames)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            if (Paused && !voice.IgnoresPause) voice.FadeOut(sum);
            else if (voice.Active) voice.Play(sum, frames, clock);
            if (voice.Active) continue;
            voice.Listed = false;
            voices[i] = voices[^1];
            voices.RemoveAt(voices.Count - 1);
        }
        Volatile.Write(ref clock, clock + frames);
    }

    /// <summary>
    /// Applies the common volume, which slides from the old value to the new one, and softens peaks where many voices add up.
    /// </summary>
    static void Level(Span<Vector2> output)
    {
        float change = (Volume - gain) / output.Length;
        foreach (ref var frame in output)
        {
            gain += change;
            frame = new(Soft(frame.X * gain), Soft(frame.Y * gain));
        }
        gain = Volume;
    }

    /// <summary>Keeps a sample between −1 and 1: up to 0.9 it stays as it is, beyond that it is squeezed.</summary>
    static float Soft(float v)
    {
        const float KNEE = 0.9f, ROOM = 1 - KNEE;
        float over = Math.Abs(v) - KNEE;
        return over <= 0 ? v : MathF.CopySign(KNEE + ROOM * over / (over + ROOM), v);
    }
}
