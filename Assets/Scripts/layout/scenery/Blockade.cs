namespace Tarnwel;

/// <summary>A pile of sand and scrap that closes a side of the training pen.</summary>
public sealed partial class Blockade : Component;
