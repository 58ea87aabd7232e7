namespace Tarnwel;

/// <summary>The field is one biome's own value of a number that a section holds for every biome.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed partial class BiomeAttribute(string key, string name) : Attribute
{
    public string Key { get; } = key;

    /// <summary>The number's common name, under which code asks for it.</summary>
    public string Name { get; } = name;
}
