namespace Tarnwel;

/// <summary>
/// A link of the fence, standing or falling. Its fields are explained in <see cref="BaseFence.Seg"/>, which has them under the
/// same names.
/// </summary>
[Serializable]
public sealed class FenceSegSave
{
    public int index;

    public bool falling, tail;
    public float t;
    public float back, len;
    public bool dusted;
    public float endT;
    public bool endUp;
    public float endAt;
    public List<float> fragT = [];
    public List<float> fragW = [];
}
