namespace Tarnwel;

/// <summary>The section holds a box of values for every biome.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class BiomeSectionAttribute : Attribute;
