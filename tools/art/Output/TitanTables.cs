using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Writes where gun, eye, mortar, soles and the points of damage are in each frame of the titan.</summary>
static class TitanTables
{
    const string Folder = "machines/titan/poses/";

    /// <summary>Explains the keys of tables that have a row for each act.</summary>
    const string KeysExplained =
        "\nKeys: after walk and fold, the number of the movement's part; after stop, the frame of the walk at which it begins.";

    /// <summary>The game's mark for a lifted foot, TitanFeetData.Air.</summary>
    const float Air = short.MinValue;

    /// <summary>Stands for a point of damage that a frame doesn't show, as any x above TitanDamageFx.HIDDEN does.</summary>
    const float Hidden = 999;

    /// <summary>Heights of a leg's points of damage. The game has them in TitanAnchorsData.LegY.</summary>
    static readonly float[] legHeights = [10, 28, 48, 68, 84];

    /// <summary>
    /// The torso's points of damage, on an upright titan: pixels ahead of its middle and above the ground. The game has their
    /// heights in TitanAnchorsData.TorsoY, counted from 71 pixels above the ground.
    /// </summary>
    static readonly Vector2[] trunkPoints = [V(1, 81), V(-23, 111), V(9, 143)];

    public static void Write()
    {
        Guns().Save(Folder + "TitanData.Frames.cs");
        new TableText("TitanEyeData")
            .Keyed("int", "Shift",
                "The eye's shift from rest in pixels, ahead and up: a pair a frame." + KeysExplained,
                ByAct("", Eye), group: 2)
            .Save(Folder + "TitanEyeData.Frames.cs");
        new TableText("TitanMortarData")
            .Keyed("int", "Shift",
                "A pair a frame: pixels by which the body lifts the mortar, " +
                "and 1 or −1 if its lagging tubes are a pixel too high or low." + KeysExplained,
                ByAct("", Mortar), group: 2)
            .Save(Folder + "TitanMortarData.Frames.cs");
        new TableText("TitanFeetData")
            .Keyed("short", "Contact",
                "Ends of the sole in pixels ahead of the titan: a pair a frame; Air: lifted." + KeysExplained,
                ByAct("titan_{0}_nearleg", (_, poses, f) => Sole(poses[f].NearFoot))
                    .Concat(ByAct("titan_{0}_farleg", (_, poses, f) => Sole(poses[f].FarFoot))),
                group: 2)
            .Save(Folder + "TitanFeetData.Frames.cs");
        Anchors().Save(Folder + "TitanAnchorsData.Frames.cs");
        Kneeling().Save(Folder + "TitanKneelData.cs");
    }

    /// <summary>Where smoke and fire come out of a damaged titan.</summary>
    static TableText Anchors() => new TableText("TitanAnchorsData").Keyed("float", "X",
        "Where a hurt titan smokes, in pixels ahead of it: five points for each frame of a leg, three of the torso; 999: hidden."
            + KeysExplained,
        [
            .. ByAct("{0}_farleg", (_, poses, f) => legHeights.Select(y => Crossing(poses[f].FarLeg, y))),
            .. ByAct("{0}_nearleg", (_, poses, f) => legHeights.Select(y => Crossing(poses[f].NearLeg, y))),
            .. ByAct("{0}_torso", (_, poses, f) => trunkPoints.Select(p => poses[f].OnTrunk(p).X)),
        ]);

    /// <summary>Where smoke and fire come out of a damaged titan that kneels down for its pilot.</summary>
    static TableText Kneeling()
    {
        var poses = Enumerable.Range(0, TitanBoarding.Knelt + 1).Select(TitanBoarding.Pose);
        Vector2[] points = [.. poses.SelectMany(DamagePoints).Select(Vector2.Round)];
        int each = points.Length / (TitanBoarding.Knelt + 1);
        return new TableText("TitanKneelData")
            .Row("float", "X",
                "Where a hurt titan smokes as it kneels down: thirteen points a pose, in pixels in front of its middle.",
                points.Select(p => p.X), each)
            .Row("float", "Y", "Heights of these points.", points.Select(p => p.Y), each);
    }

    static IEnumerable<Vector2> DamagePoints(TitanPose pose) =>
        [.. LegPoints(pose.FarLeg), .. trunkPoints.Select(pose.OnTrunk), .. LegPoints(pose.NearLeg)];

    /// <summary>Where the gun is in each frame, and how far the titan gets while it starts and stomps.</summary>
    static TableText Guns()
    {
        var table = new TableText("TitanData")
            .Row("float", "StartLegs",
                "Pixels that the titan has walked as its legs are painted, by frame of setting off. TitanRig's travel really moves it.",
                Enumerable.Range(0, TitanActs.StartFrames).Select(f => MathF.Round(TitanActs.StartTravel(f))))
            .Row("float", "StompBody",
                "Pixels by which the whole titan is moved ahead, for each frame of a stomp; below 0: back.",
                Enumerable.Range(0, TitanActs.StompFrames).Select(f => (float)TitanActs.StompShift(f)));
        foreach (string act in (string[])["Idle", "Start", "Walk", "Stomp"])
        {
            TitanPose[] poses = [.. Named(act).SelectMany(part => part)];
            table
                .Row("float", act + "GunX", "Pixels by which the gun is ahead of its place at rest, for each frame.",
                    poses.Select(p => p.Gun.X))
                .Row("float", act + "GunY", "Pixels by which the gun is above its place at rest, for each frame.",
                    poses.Select(p => p.Gun.Y));
        }
        return table
            .Rows("float", "StopGunX",
                "Pixels by which the gun is ahead of its place at rest, by stop point of the walk and frame of the stop.",
                Named("Stop").Select(stop => stop.Select(p => p.Gun.X)))
            .Rows("float", "StopGunY",
                "Pixels by which the gun is above its place at rest, by stop point of the walk and frame of the stop.",
                Named("Stop").Select(stop => stop.Select(p => p.Gun.Y)))
            .Rows("int", "StopLand", "Frames in which the feet land in a stop, by stop point of the walk.",
                Named("Stop").Select(_ => (float[])[TitanActs.FirstLands, TitanActs.SecondLands]));
    }

    /// <summary>Returns the poses of all acts whose names begin like this: the parts of a walk, or the four stops.</summary>
    static IEnumerable<TitanPose[]> Named(string start) =>
        TitanActs.All.Where(act => act.Name.StartsWith(start, StringComparison.OrdinalIgnoreCase)).Select(act => act.Poses);

    /// <summary>Makes a row of numbers for each of the titan's acts.</summary>
    /// <param name="key">The row's key, with {0} for the act's name; empty for the name alone.</param>
    /// <param name="numbers">Returns the numbers for a frame, from the act's name, its poses and the frame's index.</param>
    static IEnumerable<(string Key, IEnumerable<float> Numbers)> ByAct(
        string key, Func<string, TitanPose[], int, IEnumerable<float>> numbers)
    {
        foreach (var act in TitanActs.All)
        {
            var row = Enumerable.Range(0, act.Poses.Length).SelectMany(f => numbers(act.Name, act.Poses, f));
            yield return (key == "" ? act.Name : key.Replace("{0}", act.Name), row);
        }
    }

    /// <summary>The game moves all layers in a stomp, but not the eye's light: its shift is added here.</summary>
    static IEnumerable<float> Eye(string act, TitanPose[] poses, int f) =>
        [poses[f].Head.X + (act == "stomp" ? TitanActs.StompShift(f) : 0), poses[f].Head.Y];

    /// <summary>The tubes rise and sink a little later than the body, as the head does.</summary>
    static IEnumerable<float> Mortar(string act, TitanPose[] poses, int f) =>
        [poses[f].Body.Y, Math.Sign(poses[f].Head.Y - poses[f].Body.Y)];

    /// <summary>Ends of the sole on the ground. With its heel up, a foot stands on its toes alone.</summary>
    static IEnumerable<float> Sole(WarFoot foot)
    {
        if (!TitanLegs.Leg.Planted(foot)) return [Air, Air];
        float back = foot.Heel > 0 ? TitanLegs.Leg.ToBall.X : -TitanLegs.HeelBack;
        return [foot.Ankle.X + back, foot.Ankle.X + TitanLegs.ToeAhead];
    }

    /// <summary>Returns x of a leg's middle line at a height; <see cref="Hidden"/> if the leg doesn't reach it.</summary>
    static float Crossing(LegJoints leg, float y)
    {
        Vector2[] line = [leg.Ankle - V(0, 16), leg.Ankle, leg.Knee, leg.Hip, leg.Hip + V(0, 10)];
        for (int i = 1; i < line.Length; i++)
        {
            Vector2 low = line[i - 1], high = line[i];
            if (y >= low.Y && y < high.Y) return MathF.Round(float.Lerp(low.X, high.X, Timing.Progress(y, low.Y, high.Y)));
        }
        return Hidden;
    }

    /// <summary>
    /// A bent leg's points of damage: ankle, shin, knee, thigh and hip. In a standing leg they lie at <see cref="legHeights"/>.
    /// </summary>
    static Vector2[] LegPoints(LegJoints leg) =>
    [
        leg.Ankle - V(0, 6),
        Vector2.Lerp(leg.Ankle, leg.Knee, .36f),
        leg.Knee - V(0, 1),
        Vector2.Lerp(leg.Knee, leg.Hip, .54f),
        leg.Hip,
    ];
}
