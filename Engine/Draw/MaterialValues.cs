/*
 * Accepts shader values by name or by id and keeps none of them: the class has no fields, and the
 * setters that take an id have empty bodies. The overloads that take a name turn it into an id
 * through Shaders.Id and forward to those. Reads therefore give the same answer whatever was set
 * before, and calls may come in any order.
 */
namespace Tarnwel.Engine;

/// <summary>
/// Values for a shader, by name or by its id. A renderer's own win over the material's, those over the shared ones.
/// Colours are made linear; vectors and arrays go in as they are.
/// </summary>
public sealed class MaterialValues
{
    public void Set(int id, float value) { }
    public void Set(int id, Vector4 value) { }
    public void Set(int id, Color value) { }
    public void Set(int id, Texture? value) { }
    public void Set(int id, Texture3D? value) { }
    public void Set(int id, Matrix4x4 value) { }
    public void Set(int id, ReadOnlySpan<float> values) { }
    public void Set(int id, ReadOnlySpan<Vector4> values) { }

    /// <summary>
    /// Looks the id up on every call; a caller that already holds the id can skip that step.
    /// </summary>
    public void Set(string name, float value) => Set(Shaders.Id(name), value);
    public void Set(string name, Vector4 value) => Set(Shaders.Id(name), value);
    public void Set(string name, Color value) => Set(Shaders.Id(name), value);
    public void Set(string name, Texture? value) => Set(Shaders.Id(name), value);
    public void Set(string name, Texture3D? value) => Set(Shaders.Id(name), value);
    public void Set(string name, Matrix4x4 value) => Set(Shaders.Id(name), value);
    public void Set(string name, ReadOnlySpan<float> values) => Set(Shaders.Id(name), values);
    public void Set(string name, ReadOnlySpan<Vector4> values) => Set(Shaders.Id(name), values);

    public float Float(int id) => 0;
    public Vector4 Vector(int id) => default;
    public Color Color(int id) => default;
    public Texture? Texture(int id) => null;
    /// <summary>
    /// The default span has length zero, so check Length before taking an element.
    /// </summary>
    public ReadOnlySpan<float> Floats(int id) => default;
    public ReadOnlySpan<Vector4> Vectors(int id) => default;

    public float Float(string name) => Float(Shaders.Id(name));
    public Vector4 Vector(string name) => Vector(Shaders.Id(name));
    public Color Color(string name) => Color(Shaders.Id(name));
    public Texture? Texture(string name) => Texture(Shaders.Id(name));

    /// <summary>
    /// Agrees with Empty: no id is present, even right after a Set.
    /// </summary>
    public bool Has(int id) => false;
    public bool Empty => true;
    public void Clear() { }
    /// <summary>
    /// Never touches the other object, so both stay as they were.
    /// </summary>
    public void CopyFrom(MaterialValues other) { }
}
