using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// Values for a shader, by name or by the name's id. A renderer's own win over the material's, and those over the shared ones.
/// Colours are made linear; vectors and arrays go in as they are.
/// </summary>
public sealed class MaterialValues
{
    readonly Dictionary<int, MaterialValue> values = [];

    /// <summary>Number of values that are set. Cleared ones keep their entries, to be used again.</summary>
    int present;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; } = 1;

    public bool Empty => present == 0;
    public bool Has(int id) => Find(id) is not null;
    public bool Has(string name) => Has(Shaders.Id(name));

    public void Set(int id, float value) => Put(id, [value], 1);
    public void Set(int id, Vector4 value) => Put(id, [value.X, value.Y, value.Z, value.W], 4);

    public void Set(int id, Color value)
    {
        Color linear = Maths.ToLinear(value);
        Put(id, [linear.R, linear.G, linear.B, linear.A], 4).Given = value;
    }

    public void Set(int id, Matrix4x4 value) =>
        Put(id, MemoryMarshal.Cast<Matrix4x4, float>(new ReadOnlySpan<Matrix4x4>(in value)), 16);

    public void Set(int id, ReadOnlySpan<float> values) => Put(id, values, 1);
    public void Set(int id, ReadOnlySpan<Vector4> values) => Put(id, MemoryMarshal.Cast<Vector4, float>(values), 4);

    public void Set(int id, Texture? value)
    {
        var kept = Entry(id);
        if (!kept.Present || kept.Texture != value) NoteChange(kept);
        kept.Texture = value;
    }

    public void Set(int id, Texture3D? value)
    {
        var kept = Entry(id);
        if (!kept.Present || kept.Block != value) NoteChange(kept);
        kept.Block = value;
    }

    public void Set(string name, float value) => Set(Shaders.Id(name), value);
    public void Set(string name, Vector4 value) => Set(Shaders.Id(name), value);
    public void Set(string name, Color value) => Set(Shaders.Id(name), value);
    public void Set(string name, Texture? value) => Set(Shaders.Id(name), value);
    public void Set(string name, ReadOnlySpan<Vector4> values) => Set(Shaders.Id(name), values);

    public float Float(int id) => Find(id) is { Numbers: [var first, ..] } ? first : 0;
    public Vector4 Vector(int id) => Vectors(id) is [var first, ..] ? first : default;

    /// <summary>
    /// The colour as it was set; <see cref="Vector(int)"/> returns it in linear light. Vectors, and so the defaults in a shader's
    /// file, don't count as colours.
    /// </summary>
    public Color Color(int id) => Find(id)?.Given ?? default;
    public Texture? Texture(int id) => Find(id)?.Texture;
    public ReadOnlySpan<float> Floats(int id) => Find(id) is { } found ? found.Numbers : default;
    public ReadOnlySpan<Vector4> Vectors(int id) => MemoryMarshal.Cast<float, Vector4>(Floats(id));

    public float Float(string name) => Float(Shaders.Id(name));
    public Vector4 Vector(string name) => Vector(Shaders.Id(name));
    public Color Color(string name) => Color(Shaders.Id(name));
    public Texture? Texture(string name) => Texture(Shaders.Id(name));

    public void Clear()
    {
        if (present == 0) return;
        foreach (var kept in values.Values) kept.Present = false;
        present = 0;
        Version++;
    }

    /// <summary>Sets all values that the other has. Those that only this one has stay.</summary>
    public void CopyFrom(MaterialValues other)
    {
        foreach (var (id, value) in other.values)
            if (value.Present)
            {
                var kept = Entry(id);
                NoteChange(kept);
                kept.CopyFrom(value);
            }
    }

    internal MaterialValue? Find(int id) => values.TryGetValue(id, out var found) && found.Present ? found : null;

    /// <param name="each">How many of the numbers make one value, such as 4 for a vector.</param>
    MaterialValue Put(int id, ReadOnlySpan<float> numbers, int each)
    {
        var kept = Entry(id);
        if (kept.Set(numbers, each)) NoteChange(kept);
        return kept;
    }

    MaterialValue Entry(int id) => values.TryGetValue(id, out var found) ? found : values[id] = new();

    void NoteChange(MaterialValue kept)
    {
        if (!kept.Present) present++;
        kept.Present = true;
        Version++;
    }
}
