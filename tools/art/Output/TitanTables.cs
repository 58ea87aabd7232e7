using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Writes where gun, eye, mortar, soles and the points of damage are in each frame of the titan.</summary>
static class TitanTables
{
    const string Folder = "machines/titan/poses/";

    /// <summary>The game's marks for a lifted foot, and for a point of damage that a frame doesn't have.</summary>
    const float Air = short.MinValue, Hidden = 999;

    static readonly float[] legHeights = [10, 28, 48, 68, 84];
    static readonly Vector2[] trunkPoints = [V(1, 81), V(-23, 111), V(9, 143)];

    public static void Work()
    {
        Guns().Save(Folder + "TitanData.Frames.cs");
        new TableText("TitanEyeData").Keyed("int", "Shift", ByAct("", Eye)).Save(Folder + "TitanEyeData.Frames.cs");
        new TableText("TitanMortarData").Keyed("int", "Shift", ByAct("", Mortar)).Save(Folder + "TitanMortarData.Frames.cs");
        new TableText("TitanFeetData").Keyed("short", "Contact",
        [
            .. ByAct("titan_{0}_nearleg", (_, poses, f) => Sole(poses[f].Near)),
            .. ByAct("titan_{0}_farleg", (_, poses, f) => Sole(poses[f].Far)),
        ]).Save(Folder + "TitanFeetData.Frames.cs");
        new TableText("TitanAnchorsData").Keyed("float", "X",
        [
            .. ByAct("{0}_farleg", (_, poses, f) => legHeights.Select(y => Crossing(poses[f].FarLeg, y))),
            .. ByAct("{0}_nearleg", (_, poses, f) => legHeights.Select(y => Crossing(poses[f].NearLeg, y))),
            .. ByAct("{0}_torso", (_, poses, f) => trunkPoints.Select(p => poses[f].OnTrunk(p).X)),
        ]).Save(Folder + "TitanAnchorsData.Frames.cs");

        Vector2[] kneeling = [.. Enumerable.Range(0, TitanBoarding.Knelt + 1).Select(TitanBoarding.Pose)
            .SelectMany(p => Points(p.FarLeg).Concat(trunkPoints.Select(p.OnTrunk)).Concat(Points(p.NearLeg)))
                .Select(Vector2.Round)];
        new TableText("TitanKneelData").Row("float", "X", kneeling.Select(p => p.X)).Row("float", "Y", kneeling.Select(p => p.Y))
            .Save(Folder + "TitanKneelData.cs");
    }

    static TableText Guns()
    {
        var table = new TableText("TitanData");
        table.Row("float", "StartLegs",
            Enumerable.Range(0, TitanActs.StartFrames).Select(f => MathF.Round(TitanActs.StartTravel(f))));
        table.Row("float", "StompBody", Enumerable.Range(0, TitanActs.StompFrames).Select(f => (float)TitanActs.StompShift(f)));
        foreach (string act in (string[])["Idle", "Start", "Walk", "Stomp"])
        {
            TitanPose[] poses = [.. Named(act).SelectMany(part => part)];
            table.Row("float", act + "GunX", poses.Select(p => p.Gun.X)).Row("float", act + "GunY", poses.Select(p => p.Gun.Y));
        }
        return table.Rows("float", "StopGunX", Named("Stop").Select(stop => stop.Select(p => p.Gun.X)))
            .Rows("float", "StopGunY", Named("Stop").Select(stop => stop.Select(p => p.Gun.Y)))
            .Rows("int", "StopLand", Named("Stop").Select(_ => (float[])[TitanActs.FirstLands, TitanActs.SecondLands]));
    }

    static IEnumerable<TitanPose[]> Named(string start) =>
        TitanActs.All.Where(act => act.Name.StartsWith(start, StringComparison.OrdinalIgnoreCase)).Select(act => act.Poses);

    /// <param name="key">Holds {0} for the act's name; empty for the name alone.</param>
    static IEnumerable<(string, IEnumerable<float>)> ByAct(string key, Func<string, TitanPose[], int,
        IEnumerable<float>> numbers) =>
        TitanActs.All.Select(act => (key == "" ? act.Name : key.Replace("{0}", act.Name),
            Enumerable.Range(0, act.Poses.Length).SelectMany(f => numbers(act.Name, act.Poses, f))));

    static IEnumerable<float> Eye(string act, TitanPose[] poses, int f) =>
        [poses[f].Head.X + (act == "stomp" ? TitanActs.StompShift(f) : 0), poses[f].Head.Y];

    /// <summary>The tubes hang behind the body like the head does.</summary>
    static IEnumerable<float> Mortar(string act, TitanPose[] poses, int f) =>
        [poses[f].Body.Y, Math.Sign(poses[f].Head.Y - poses[f].Body.Y)];

    /// <summary>Ends of the sole on the ground. With its heel up, a foot stands on its toes alone.</summary>
    static IEnumerable<float> Sole(WarFoot foot) => !TitanLegs.Leg.Planted(foot) ? [Air, Air]
        : [foot.Ankle.X + (foot.Heel > 0 ? TitanLegs.Leg.ToBall.X : -TitanLegs.HeelBack), foot.Ankle.X + TitanLegs.ToeAhead];

    /// <summary>Where a leg is at this height.</summary>
    static float Crossing(LegJoints leg, float y)
    {
        Vector2[] line = [leg.Ankle - V(0, 16), leg.Ankle, leg.Knee, leg.Hip, leg.Hip + V(0, 10)];
        for (int i = 1; i < line.Length; i++)
            if (y >= line[i - 1].Y && y < line[i].Y)
                return MathF.Round(float.Lerp(line[i - 1].X, line[i].X, Timing.Share(y, line[i - 1].Y, line[i].Y)));
        return Hidden;
    }

    /// <summary>Ankle, shin, knee, thigh and hip; in a standing leg they lie at the heights of the other table.</summary>
    static Vector2[] Points(LegJoints leg) =>
    [
        leg.Ankle - V(0, 6), Vector2.Lerp(leg.Ankle, leg.Knee, .36f), leg.Knee - V(0, 1), Vector2.Lerp(leg.Knee, leg.Hip, .54f),
            leg.Hip,
    ];
}
