namespace Tarnwel.Engine;

/// <summary>
/// Something with a place in the drawing order: by its material's queue, sorting layer, order and depth. Of equals, the newer
/// one is on top, unless <see cref="LiesOn"/> says otherwise.
/// </summary>
public abstract class DrawOrdered : Component
{
    int layer, order;

    private protected DrawOrdered() => DrawList.Add(this);

    /// <summary>"Default", "Haze" or "HazeFront".</summary>
    public string SortingLayer
    {
        get => SortingLayers.Name(layer);
        set => Rank = SortingLayers.Rank(layer = SortingLayers.Find(value), order);
    }

    public int Order
    {
        get => order;
        set => Rank = SortingLayers.Rank(layer, order = value);
    }

    internal uint Rank { get; private set; } = SortingLayers.Rank(0, 0);

    /// <summary>
    /// The thing of equal order right on top of which this one is drawn, with nothing in between; null to go by age. Each thing
    /// carries only one other: the last that was put there.
    /// </summary>
    public DrawOrdered? LiesOn
    {
        get;
        set
        {
            if (field == value) return;
            if (field != null) field.cover = null;
            if (value is { cover: { } other }) other.LiesOn = null;
            field = value;
            if (value != null) value.cover = this;
        }
    }

    /// <summary>The thing that lies on this one.</summary>
    internal DrawOrdered? cover;

    /// <summary>Place in <see cref="DrawList"/>, which keeps the order of creation.</summary>
    internal int slot;

    /// <summary>
    /// The group within which this is sorted. Valid only while groupPass is the number of the present camera's pass.
    /// </summary>
    internal SortingGroup? group;
    internal int groupPass;

    internal override void Shown() => DrawList.Show(slot, on: true);
    internal override void Hidden() => DrawList.Show(slot, on: false);

    internal override void Destroy()
    {
        if (ending) return;
        base.Destroy();
        DrawList.Remove(slot);
    }
}
