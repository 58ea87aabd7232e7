using static Tarnwel.ColossusData;

namespace Tarnwel;

// Which picture each leg shows, and which feet have landed on the way to it.
public partial class ColossusRig
{
    /// <summary>Weight of a foot that is set down in setting off or stopping, as a share of a usual step's.</summary>
    const float STOP_STOMP = 0.6f;

    /// <summary>Pictures of the walk, for legs on the viewer's side of the body and on the far side.</summary>
    Sprite[] walkNear, walkFar;

    /// <summary>Pictures of setting off, by leg and frame.</summary>
    Sprite[][] start;

    /// <summary>Pictures of the four ways to stop, by way, leg and frame.</summary>
    Sprite[][][] stops;

    /// <summary>First and last column of the sole in a leg's picture; negative in the air.</summary>
    readonly Dictionary<Sprite, (int First, int Last)> soles = [];

    /// <summary>Left edge of each leg's picture, in pixels ahead of the machine's middle.</summary>
    readonly float[] legLeft = new float[Legs];

    /// <summary>
    /// shown: the frame that was shown last, of the walk or of the strip that plays instead. lastLeg: the leg that landed last in
    /// this walk. −1 for none.
    /// </summary>
    int shown = -1, lastLeg = -1;

    int NearestWalkFrame => Maths.FloorInt(walkF + 0.5f);

    void LoadLegs()
    {
        Sprite[] Cycle(string side) => [.. Enumerable.Range(0, WalkParts).SelectMany(part => LegSheet($"walk{part}_{side}"))];
        Sprite[][] Lane(string lane) => [.. Enumerable.Range(0, Legs).Select(leg => LegSheet($"{lane}_leg{leg}"))];
        (walkNear, walkFar, start) = (Cycle("near"), Cycle("far"), Lane("start"));
        stops = [.. Enumerable.Range(0, StopHip.Length).Select(lane => Lane($"stop{lane * StopEvery}"))];
    }

    Sprite[] LegSheet(string part)
    {
        var frames = Sheet(part);
        // Today the art tool writes those tables ("dotnet run --project tools/art -- tables"), not the script in the message.
        if (Sole($"{Prefix}_{part}") is not { } table)
            Log.Error($"Колосс: нет подошв листа {Prefix}_{part} (tools/gen_colossus_anim.py --export)");
        else
            for (int i = 0; i < frames.Length && 2 * i + 1 < table.Length; i++)
                soles[frames[i]] = (table[2 * i], table[2 * i + 1]);
        return frames;
    }

    /// <summary>Shows the colossus standing: the pose in which each way to stop ends.</summary>
    void ShowIdle() => ShowLane(stops[0], StopHip[0], StopLen - 1, height: 0, legsAt: 0);

    /// <summary>Shows frame k of a strip on all legs.</summary>
    /// <param name="lane">The strip's pictures, by leg and frame.</param>
    /// <param name="hips">For each leg, the column of its hip in the pictures.</param>
    /// <param name="height">Height of the body compared with standing, in pixels: 0 or less.</param>
    /// <param name="legsAt">Pixels by which the legs are ahead of the body.</param>
    void ShowLane(Sprite[][] lane, int[] hips, int k, int height, float legsAt)
    {
        for (int i = 0; i < Legs; i++) (legs[i].Sprite, legLeft[i]) = (Tex.Pick(lane[i], k), HipX[i] - hips[i] + legsAt);
        dip = height;
    }

    /// <summary>
    /// Shows the frame of the walk that is nearest to walkF. The legs are shifted by the difference, so that planted feet stay.
    /// </summary>
    void ShowWalk()
    {
        const int CYCLE = ColossusData.Walk;
        int frame = NearestWalkFrame % CYCLE;

        // Feet also land in frames of the walk that are skipped in a long tick.
        while (shown >= 0 && shown != frame) Pass(shown = (shown + Way + CYCLE) % CYCLE);
        shown = frame;
        for (int i = 0; i < Legs; i++)
        {
            legs[i].Sprite = Tex.Pick(Near[i] ? walkNear : walkFar, (frame + Shift[i]) % CYCLE);
            legLeft[i] = HipX[i] - (Near[i] ? WalkHipNear : WalkHipFar) - Step * (walkF - NearestWalkFrame);
        }
        dip = WalkDip[frame];
    }

    /// <summary>
    /// Lets a foot land if one does in this frame of the walk: backward, that is the frame in which it lifts on the way forward.
    /// At the map's end the same frame comes again and again, but the foot lands once.
    /// </summary>
    void Pass(int frame)
    {
        int landing = Array.IndexOf(back ? WalkLift : WalkLand, frame);
        if (landing < 0) return;
        int leg = (back ? WalkLiftLeg : WalkLandLeg)[landing];
        if (leg != lastLeg) Thud(lastLeg = leg, weight: 1);
    }

    /// <summary>Lets feet land in the frames up to k that haven't been shown yet, and marks those frames as shown.</summary>
    /// <param name="frames">Frames in which a foot lands; "who" has the leg for each.</param>
    void Lands(int[] frames, int[] who, int k)
    {
        for (int i = 0; i < frames.Length; i++)
            if (shown < frames[i] && frames[i] <= k) Thud(who[i], STOP_STOMP);
        shown = Math.Max(shown, k);
    }

    /// <summary>Like Lands, for a strip that is played backward: a foot lands in the frame in which it otherwise lifts.</summary>
    void Rises(int[] frames, int[] who, int k)
    {
        for (int i = 0; i < frames.Length; i++)
            if (k <= frames[i] && frames[i] < shown) Thud(who[i], STOP_STOMP);
        shown = Math.Min(shown, k);
    }
}
