namespace Tarnwel;

/// <summary>Hides a highlight that nobody refreshed this frame.</summary>
[Unbuilt]
public sealed class VeilStamp : Component
{
    /// <summary>When it was refreshed.</summary>
    public int Frame;
}
