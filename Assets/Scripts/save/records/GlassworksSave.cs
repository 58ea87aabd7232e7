namespace Tarnwel;

/// <summary>The glassworks and its riddle of mirrors.</summary>
[Serializable]
public sealed class GlassworksSave
{
    public bool has, woken;
    public List<int> pos = [];
    public List<float> wallet = [];
    public bool open;
    public List<bool> greeted = [];
}
