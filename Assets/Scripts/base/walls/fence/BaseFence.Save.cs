/*
 * Puts up the fence in one go, whole or from a save, and records its links for saving. Snap and
 * Restore both go through Clear and then fill each side's Segs, which the next Tick places and
 * draws. Gaps and posts aren't saved: Tick finds them again from the doors.
 */
namespace Tarnwel;

public sealed partial class BaseFence
{
    /// <summary>Puts up the whole fence at once, instead of link by link.</summary>
    public void Snap()
    {
        if (!Ready) return;
        Clear();
        foreach (var side in sides)
            for (int index = 0; index < side.LinksNeeded; index++) side.Segs.Add(Settled(side, index));
    }

    Seg Settled(Side side, int index)
    {
        var seg = Make(index);
        // Two units of phase: by then all its parts stand.
        (seg.T, seg.Dusted) = (2 * Slow, true);
        // Fit comes first: fragments take their widths from Len, and the end rises only on a Tail.
        // Both then stop at their caps, EndT at 0.72 * Slow.
        Fit(side, seg);
        MoveFragments(seg, seg.T);
        MoveEnd(side, seg, seg.T);
        return seg;
    }

    void Clear()
    {
        foreach (var side in sides)
        {
            side.Segs.ForEach(Kill);
            side.Segs.Clear();
            // Snap counts links by LinksNeeded, which follows from the Reach measured here.
            Measure(side);
        }
        // Lets the next Tick put the posts at their goals at once, without dust.
        postsSnap = true;
    }

    public FenceSave Capture() =>
        new() { sides = [.. sides.Select(side => new FenceSideSave { dir = side.Dir, segs = [.. side.Segs.Select(Record)] })] };

    static FenceSegSave Record(Seg seg) => new()
    {
        index = seg.Index, falling = seg.Falling, tail = seg.Tail, t = seg.T, back = seg.Back, len = seg.Len, dusted = seg.Dusted,
        endT = seg.EndT, endUp = seg.EndUp, endAt = seg.EndAt, fragT = [.. seg.FragT], fragW = [.. seg.FragW],
    };

    public void Restore(FenceSave save)
    {
        if (save?.sides is not { Count: > 0 })
        {
            Snap();
            return;
        }
        if (!Ready) return;
        Clear();
        // Links keep their saved order, since RaiseOrFell expects falling ones after the standing
        // ones.
        foreach (var saved in save.sides)
            if (saved?.segs != null && Array.Find(sides, side => side.Dir == saved.dir) is { } side)
                side.Segs.AddRange(saved.segs.OfType<FenceSegSave>().Select(Restored));
    }

    Seg Restored(FenceSegSave s)
    {
        var seg = Make(s.index);
        (seg.Falling, seg.Tail, seg.T, seg.Back, seg.Len, seg.Dusted) = (s.falling, s.tail, s.t, s.back, s.len, s.dusted);
        (seg.EndT, seg.EndUp, seg.EndAt) = (s.endT, s.endUp, s.endAt);
        // Fragments beyond a shorter list stay at 0, in the ground.
        s.fragT.CopyTo(0, seg.FragT, 0, Math.Min(s.fragT.Count, FRAGS));
        s.fragW.CopyTo(0, seg.FragW, 0, Math.Min(s.fragW.Count, FRAGS));
        return seg;
    }
}
