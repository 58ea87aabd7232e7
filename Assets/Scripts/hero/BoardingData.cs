namespace Tarnwel;

/// <summary>The long scenes between walker and titan, frame by frame.</summary>
public static partial class BoardingData;
