namespace Tarnwel.Engine;

/// <summary>A shader with values. One shared instance a name; assigning it never clones it.</summary>
public sealed class Material : Asset
{
    /// <summary>A copy under a name of its own.</summary>
    public Material(Material from, string name = "")
    {
        Name = name;
        ShaderName = from.ShaderName;
    }

    internal Material(string shader) => Name = ShaderName = shader;

    public MaterialValues Values { get; } = new();
    public string ShaderName { get; }
    public bool Supported => true;
    public int Passes => 1;
    public int Queue { get; set; } = 3000;
    public Texture? MainTexture { get; set; }

    /// <summary>Whether the shader knows a value of this name.</summary>
    public bool Knows(string value) => false;
    public void CopyValues(Material from) => Values.CopyFrom(from.Values);
}
