namespace Tarnwel.Engine;

/// <summary>
/// Keeps the renderers below an object together: they are sorted among themselves, with nothing else in between.
/// </summary>
public sealed class SortingGroup : DrawOrdered
{
    static readonly List<SortingGroup> all = [];

    /// <summary>Number of this group in the present pass, from 1; 0 stands for what lies outside of all groups.</summary>
    internal int number;

    internal override void Shown()
    {
        base.Shown();
        all.Add(this);
    }

    internal override void Hidden()
    {
        base.Hidden();
        all.Remove(this);
    }

    /// <summary>Tells everything below a group that it belongs there; returns how many groups there are.</summary>
    /// <param name="pass">Number of the camera's pass, for which alone this holds.</param>
    internal static int MarkMembers(int pass)
    {
        for (int i = 0; i < all.Count; i++)
        {
            all[i].number = i + 1;
            all[i].Claim(all[i].Object, pass);
        }
        return all.Count;
    }

    /// <summary>
    /// Puts an object and those below it into this group. A group among them comes in as one thing: it keeps its own members.
    /// </summary>
    void Claim(SceneObject from, int pass)
    {
        if (!from.ActiveInTree) return;
        var inner = from == Object ? null : GroupOn(from);
        foreach (var component in from.components)
            if (component is DrawOrdered thing && thing != this && (inner == null || thing == inner))
                (thing.group, thing.groupPass) = (this, pass);
        if (inner != null) return;
        foreach (var child in from.Children) Claim(child, pass);
    }

    static SortingGroup? GroupOn(SceneObject on)
    {
        foreach (var component in on.components)
            if (component is SortingGroup { shown: true } group) return group;
        return null;
    }
}
