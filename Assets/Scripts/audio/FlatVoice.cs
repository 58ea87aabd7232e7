namespace Tarnwel;

/// <summary>Sounds without a place, for what is shown over the world.</summary>
public sealed partial class FlatVoice;
