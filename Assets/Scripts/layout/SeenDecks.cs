namespace Tarnwel;

/// <summary>Remembers which scenery earlier parties have shown, so that new parties get the rest first.</summary>
public static partial class SeenDecks;
