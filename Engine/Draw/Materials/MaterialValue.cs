namespace Tarnwel.Engine;

/// <summary>One value of a material. Clearing the value keeps this object, so that setting it again costs nothing.</summary>
internal sealed class MaterialValue
{
    float[] numbers = new float[4];
    int count;

    /// <summary>Whether the value is set. <see cref="MaterialValues"/> keeps this, and Set doesn't change it.</summary>
    public bool Present;

    /// <summary>The last colour that was set; the numbers hold it in linear light, until a vector takes their place.</summary>
    public Color Given;
    public Texture? Texture;
    public Texture3D? Block;

    /// <summary>How many numbers make one element: 4 for vectors and colours, 16 for matrices.</summary>
    public int Each { get; private set; } = 1;
    public ReadOnlySpan<float> Numbers => numbers.AsSpan(0, count);

    /// <summary>Sets the numbers; returns false if they were the same already.</summary>
    public bool Set(ReadOnlySpan<float> values, int each)
    {
        if (Present && Each == each && Numbers.SequenceEqual(values)) return false;
        if (numbers.Length < values.Length) numbers = new float[values.Length];
        values.CopyTo(numbers);
        (count, Each) = (values.Length, each);
        return true;
    }

    /// <summary>
    /// Copies the numbers for a shader whose vectors have this size. If those here are shorter, the rest of the shader's stays as
    /// it is; if they are longer, they are cut. Single numbers are copied as they come.
    /// </summary>
    /// <returns>False if there is an array of more elements than the shader has room for: the rest of them is lost.</returns>
    public bool CopyTo(Span<float> to, int size)
    {
        if (size == Each || Each == 1)
        {
            Numbers[..Math.Min(count, to.Length)].CopyTo(to);
            return count <= to.Length;
        }
        int common = Math.Min(size, Each), from = 0;
        for (int at = 0; from < count && at < to.Length; from += Each, at += size)
            Numbers.Slice(from, common).CopyTo(to[at..]);
        return from >= count;
    }

    public void CopyFrom(MaterialValue other)
    {
        Set(other.Numbers, other.Each);
        (Given, Texture, Block, Present) = (other.Given, other.Texture, other.Block, true);
    }
}
