using static Tarnwel.TitanDamageData;

namespace Tarnwel;

// Finds points of the titan's hull in the pose that is shown. A point that is hidden or unknown is NaN.
public sealed partial class TitanDamageFx
{
    /// <summary>Number above which an entry of the tables stands for a hidden point.</summary>
    const float HIDDEN = 900;

    /// <summary>Pixels above the titan's feet at which repairmen aim when they can't see the damage.</summary>
    const float BLIND_AIM = 30;

    static readonly Vector2 NOWHERE = new(float.NaN);

    /// <summary>Returns the place of a point (idx) of a layer of the titan's body.</summary>
    public static Vector2 Anchor(TitanRig rig, int layer, int idx)
    {
        const string PREFIX = TitanData.Prefix + "_";
        if (rig.LayerRenderer(layer) is not { Sprite.Name: var name } picture) return NOWHERE;
        int cut = name.LastIndexOf('_'), frame = Tex.FrameIndex(name);
        var tables = TitanAnchorsData.X.GetAlternateLookup<ReadOnlySpan<char>>();
        if (cut < PREFIX.Length || !tables.TryGetValue(name.AsSpan()[PREFIX.Length..cut], out var xs)) return NOWHERE;

        var ys = layer == TORSO ? TitanAnchorsData.TorsoY : TitanAnchorsData.LegY;
        int i = frame * ys.Length + idx;
        return Known(xs, i) ? picture.Object.Position + new Vector2(xs[i] * rig.Facing, ys[idx]) : NOWHERE;
    }

    /// <summary>Like Anchor, but while a boarding scene shows a drawing in the rig's place, the point of that drawing.</summary>
    public Vector2 At(TitanRig rig, int layer, int idx)
    {
        int drawing = BoardFrame(rig), legPoints = TitanAnchorsData.LegY.Length;
        if (drawing < 0) return Anchor(rig, layer, idx);
        int first = layer switch { FAR => 0, TORSO => legPoints, _ => TitanBoardAnchorsData.Points - legPoints };
        int i = drawing * TitanBoardAnchorsData.Points + first + idx;
        if (!Known(TitanBoardAnchorsData.X, i)) return NOWHERE;
        return new(Swap.TitanX + TitanBoardAnchorsData.X[i] * Swap.Side, TitanBoardAnchorsData.Y[i]);
    }

    /// <summary>Returns the place of the worst damage, where repairmen weld.</summary>
    public Vector2 Worst(TitanRig rig)
    {
        var at = At(rig, WELD_SPOTS[stage].Layer, WELD_SPOTS[stage].Idx);
        return float.IsNaN(at.X) ? rig.Object.Position + new Vector2(0, BLIND_AIM) : at;
    }

    int BoardFrame(TitanRig rig) => Swap == null || rig.Shown ? -1 : Swap.BoardFrame;

    static bool Known(float[] xs, int i) => i >= 0 && i < xs.Length && xs[i] <= HIDDEN;
}
