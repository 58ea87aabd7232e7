namespace Tarnwel.Engine;

enum VoiceAct { Start, EndAt, Stop, Pause, Resume, Seek }

/// <summary>An order from the main thread to a voice. A frame is a sample for every channel, as in IFrames.</summary>
/// <param name="Number">counts a voice's orders, so that the main thread sees how far they are carried out</param>
/// <param name="Clip">what Start plays; null for other acts</param>
/// <param name="Place">position in the clip for Start and Seek, in frames</param>
/// <param name="At">
/// time for Start and EndAt on the mixer's clock, in frames with a fraction; negative for "now"
/// </param>
readonly record struct VoiceOrder(Voice Voice, VoiceAct Act, int Number, IFrames? Clip, double Place, double At);
