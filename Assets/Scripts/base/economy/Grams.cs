namespace Tarnwel;

/// <summary>Sums of energy, which is the world's money. They are kept to the hundredth of a gram.</summary>
public static partial class Grams;
