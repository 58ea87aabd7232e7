using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>One note of an instrument, from random numbers, its pitch, its seconds and its force.</summary>
public delegate Signal NoteSound(Rng r, double hz, double seconds, double force);

/// <summary>
/// An instrument and its place: level, side (−1 to 1), how much of it the room gets. Wide ones are played once for each ear.
/// </summary>
public sealed record Instrument(string Name, double Level, double Side, double Wet, NoteSound Sound, bool Wide = false);
