using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The layers from which the game puts the titan together: five for each act, the gun, the fist and the mortar.
/// </summary>
static class TitanSheets
{
    /// <summary>Poses in which the mortar rises.</summary>
    const int Raise = 17;

    /// <summary>Poses of a shot's kick.</summary>
    const int Kick = 10;

    /// <summary>
    /// Pictures of each pose of the mortar: a pixel too low, in place, and a pixel too high. It trails behind the swaying body.
    /// </summary>
    const int Lags = 3;

    /// <summary>Pixels by which the tubes are drawn in at rest, and thrown back by a shot.</summary>
    public const float Stowed = 7, Recoil = 4;

    static readonly TitanPose stands = TitanPose.Standing;

    public static readonly Sheet[] Layers = [.. TitanActs.All.SelectMany(act => Of(act.Name, act.Poses))];

    public static readonly Sheet
        Gun = WarSheet.Of("titan_gun", frames: 1, (Left: -4, Low: 80, Right: 124, Top: 120), pivot: (0, 82),
            (c, _) => TitanPainter.Cannon(c, stands)),
        Fist = WarSheet.Of("titan_fist", frames: 1, (Left: 10, Low: 88, Right: 36, Top: 110), pivot: (0, 88),
            (c, _) => TitanPainter.Hand(c, stands)),
        Mortar = WarSheet.Of("titan_salvo_mortar", (Raise + Kick) * Lags, (Left: -71, Low: 116, Right: -26, Top: 162),
            pivot: (-37, 116),
            (c, f) => TitanPainter.Mortar(c, stands, Sunk(f / Lags), f % Lags - 1));

    /// <summary>Pixels by which the tubes are drawn in, in a pose of the rising and then of the firing mortar.</summary>
    static float Sunk(int pose) =>
        pose < Raise ? Stowed * (1 - Timing.Eased(pose, 0, Raise - 1))
            : Recoil * (1 - Timing.Eased(pose, Raise, Raise + Kick - 2));

    /// <summary>Heights of the pivots by which the game places far arm, trunk and near arm in an act.</summary>
    static (int Far, int Torso, int Near) PivotHeights(string act) =>
        act == "stomp" ? (80, 66, 74) : act.StartsWith("fold", StringComparison.Ordinal) ? (77, 76, 76) : (81, 71, 79);

    static IEnumerable<Sheet> Of(string act, TitanPose[] poses)
    {
        bool folds = poses.Any(p => p.GunTurn != 0);
        var pivots = PivotHeights(act);
        Sheet Layer(string name, (int Left, int Low, int Right, int Top) box, int at, Action<Canvas, TitanPose> paint) =>
            WarSheet.Of($"titan_{act}_{name}", poses.Length, box, pivot: (0, at), (c, f) => paint(c, poses[f]));

        yield return Layer("far", (2, folds ? 44 : 66, 86, 136), pivots.Far, TitanPainter.FarArmAndHand);
        yield return Layer("farleg", Around(poses.Select(p => p.FarLeg)), 0, (c, p) => TitanLegs.Paint(c, p.FarLeg, Finish.Far));
        yield return Layer("torso", (-81, 68 + (int)poses.Min(p => p.Body.Y), 60, 208), pivots.Torso, (c, p) =>
        {
            TitanPainter.Trunk(c, p);
            TitanPainter.Head(c, p);
        });
        yield return Layer("nearleg", Around(poses.Select(p => p.NearLeg)), 0,
            (c, p) => TitanLegs.Paint(c, p.NearLeg, Finish.Plain));

        // While the titan folds up, the game hides the layers of the gun and the fist, so both are painted here.
        yield return Layer("near", folds ? (-52, 0, 124, 162) : (-52, 72, 20, 164), pivots.Near, (c, p) =>
        {
            if (folds) TitanPainter.Cannon(c, p);
            TitanPainter.NearArm(c, p);
            if (folds) TitanPainter.Hand(c, p);
        });
    }

    /// <summary>A box that holds the leg in all these poses.</summary>
    static (int, int, int, int) Around(IEnumerable<LegJoints> legs)
    {
        Vector2[] reach = [.. legs.SelectMany(l => new[] { l.Hip + V(-20, 16), l.Knee + V(24, 22), l.Ankle - V(33, 0),
            l.Ball + V(20, 0) })];
        return ((int)reach.Min(p => p.X), 0, (int)reach.Max(p => p.X), (int)reach.Max(p => p.Y));
    }
}
