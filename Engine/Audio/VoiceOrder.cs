namespace Tarnwel.Engine;

enum VoiceAct { Start, EndAt, Stop, Pause, Resume, Seek }

/// <summary>What the main thread wants of a voice.</summary>
/// <param name="Number">counts a voice's orders, so that the main thread sees how far they are carried out</param>
/// <param name="Place">where in the clip, in its frames</param>
/// <param name="At">a moment of the mixer's clock, in frames and parts of them; negative for now</param>
readonly record struct VoiceOrder(Voice Voice, VoiceAct Act, int Number, IFrames? Clip = null, double Place = 0, double At = -1);
