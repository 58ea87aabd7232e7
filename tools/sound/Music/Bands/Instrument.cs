using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>
/// One note of an instrument, from random numbers, its pitch, its seconds and its force. Some instruments ignore the pitch or the
/// seconds, as drums do.
/// </summary>
public delegate Signal NoteSound(Rng r, double hz, double seconds, double force);

/// <summary>An instrument and its place in the room.</summary>
/// <param name="Level">Factor on its volume.</param>
/// <param name="Side">From −1, left, to 1, right.</param>
/// <param name="Wet">The share of its sound that the room gets, and so echoes.</param>
/// <param name="Wide">Played twice, a little differently for each ear.</param>
public sealed record Instrument(string Name, double Level, double Side, double Wet, NoteSound Sound, bool Wide = false);
