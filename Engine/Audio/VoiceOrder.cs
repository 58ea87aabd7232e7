namespace Tarnwel.Engine;

enum VoiceAct { Start, EndAt, Stop, Pause, Resume, Seek }

/// <summary>An order from the main thread to a voice.</summary>
/// <param name="Number">counts a voice's orders, so that the main thread sees how far they are carried out</param>
/// <param name="Place">position in the clip, in frames</param>
/// <param name="At">time on the mixer's clock, in frames with a fraction; negative for "now"</param>
readonly record struct VoiceOrder(Voice Voice, VoiceAct Act, int Number, IFrames? Clip, double Place, double At);
