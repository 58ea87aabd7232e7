namespace Tarnwel;

// Where the six parts of a titan's wreck go. The head, in which the pilot may sit, goes farthest.
public partial class TitanWreckPart
{
    /// <summary>A head that is thrown without a blast: its height in pixels, and its pixels per second sideways and up.</summary>
    const float HEAD_Y = 100, HEAD_VX = 110, HEAD_VY = 150;

    /// <summary>
    /// Lays all six parts in a row, from x to the right. The places are those of their middles, so the gaps between them differ.
    /// </summary>
    public static void SpawnAll(World w, float x)
    {
        const float GAP = 18;
        foreach (string sheet in SHEETS) x += 2 * Spawn(w, sheet, x).Half + GAP;
    }

    /// <summary>Throws all six parts around; returns the head if it was thrown to a side.</summary>
    /// <param name="headDir">Side to which the head flies, −1 or 1; with 0 it lies among the others.</param>
    /// <param name="fromY">Height of the blast. If it is negative, as only in a test, the parts lie on the ground.</param>
    public static TitanWreckPart Scatter(World w, float x, int headDir, float fromY) =>
        fromY >= 0 ? BlastScatter(w, x, headDir, fromY) : GroundScatter(w, x, headDir);

    static TitanWreckPart GroundScatter(World w, float x, int headDir)
    {
        // Pixels from the wreck's middle to the left end of the row, and to where the head starts.
        const float ROW_FROM = -150, HEAD_FROM = 20;
        float cursor = x + ROW_FROM;
        foreach (var part in SpawnShuffled(w, headDir))
        {
            part.X = Maths.Round(cursor + part.Half);
            cursor += 2 * part.Half + Dice.Range(4f, 16f);
            w.DragDust(new(part.X, 1), SharedRandom.Side, strength: 0.9f);
            Sfx.At("titan_parts_fall", part.X);
        }
        var head = SpawnHead(w, x + HEAD_FROM * headDir, headDir);
        head?.Launch(HEAD_VX * Dice.Range(0.85f, 1.15f) * headDir, HEAD_VY, HEAD_Y);
        return head;
    }

    /// <summary>Like <see cref="Scatter"/>, but always throws the parts, from a blast at height fromY.</summary>
    public static TitanWreckPart BlastScatter(World w, float x, int headDir, float fromY)
    {
        var parts = SpawnShuffled(w, headDir);
        var (targets, left, right) = Row(parts, x, headDir);
        float away = AwayFromBoss(left, right);
        away += IntoMap(w, left + away, right + away);
        for (int i = 0; i < parts.Count; i++)
        {
            Throw(parts[i], x, targets[i] + away, vy: Dice.Range(180f, 300f), fromY + Dice.Range(-20f, 20f));
            parts[i].SetFlip(Dice.value < 0.5f);
            parts[i].LandClear(w);
        }
        var head = SpawnHead(w, x: 0, headDir);
        if (head != null)
        {
            float target = Maths.Round((headDir < 0 ? left : right) + away + (head.Half + Dice.Range(18f, 45f)) * headDir);
            target += PastShaft(target, head.Half, headDir);
            target += IntoMap(w, target - head.Half, target + head.Half);
            Throw(head, x, target, vy: Dice.Range(260f, 320f), fromY + 10);
            head.LandClear(w);
            parts.Add(head);
        }
        WreckSmolder.Begin(w, x, parts);
        return head;
    }

    /// <summary>Returns the places of the parts in a row that is shifted away from the head's side, and the row's ends.</summary>
    static (float[] Targets, float Left, float Right) Row(List<TitanWreckPart> parts, float x, int headDir)
    {
        float[] steps = [.. parts.Select(static part => 2 * part.Half + RollGap())], targets = new float[parts.Count];
        float cursor = x - steps.Sum() / 2 - Dice.Range(10f, 40f) * headDir + Dice.Range(-20f, 20f);
        float left = float.MaxValue, right = float.MinValue;
        for (int i = 0; i < parts.Count; cursor += steps[i++])
        {
            targets[i] = Maths.Round(cursor + parts[i].Half + Dice.Range(-6f, 6f));
            (left, right) = (Math.Min(left, targets[i] - parts[i].Half), Math.Max(right, targets[i] + parts[i].Half));
        }
        return (targets, left, right);
    }

    /// <summary>Returns a random gap: two neighbours overlap, lie close or lie apart.</summary>
    static float RollGap() => Dice.value switch
    {
        < 0.33f => Dice.Range(-10f, 1f),
        < 0.66f => Dice.Range(4f, 20f),
        _ => Dice.Range(35f, 95f),
    };

    /// <summary>
    /// Returns the pixels by which a row must move to lie wholly out of a boss's reach, where builders can fetch it.
    /// </summary>
    static float AwayFromBoss(float left, float right)
    {
        if (SideBosses.On(World.BossSide) is not { Alive: true } boss) return 0;
        float away = boss.Side < 0 ? Math.Max(boss.SafeX - left, 0) : Math.Min(boss.SafeX - right, 0);
        if (away != 0) Log.Info($"Обломки Титана: взрыв у босса, россыпь отлетает от него на {Maths.RoundInt(Math.Abs(away))}");
        return away;
    }

    /// <summary>
    /// Returns the pixels by which a part must fly farther to land beyond the shaft's mouth, where the head's pilot can climb
    /// out; 0 if it lands clear of the mouth anyway.
    /// </summary>
    static float PastShaft(float target, float half, int dir)
    {
        // Pixels between the mouth and the part. A part comes to rest only near its target.
        const float CLEAR = 20;
        if (TitanShaft.I.Alive() is not { } shaft) return 0;
        float beside = TitanShaft.MOUTH_HALF + half + CLEAR;
        return Math.Abs(target - shaft.X) < beside ? shaft.X + beside * dir - target : 0;
    }

    /// <summary>Returns the pixels by which a row must move to end on the map, where builders walk.</summary>
    static float IntoMap(World w, float left, float right) =>
        Math.Max(EndOf(w, side: -1) - left, 0) + Math.Min(EndOf(w, side: 1) - right, 0);

    /// <summary>
    /// Returns the end of the ground on a side: in front of a strait, or of the rocks or dunes that close the map.
    /// </summary>
    static float EndOf(World w, int side) => Water.Ashore((World.HalfOf(side) - MapEdge.InsetOf(side)) * side, w.HomeX);

    static List<TitanWreckPart> SpawnShuffled(World w, int headDir)
    {
        string[] sheets = Array.FindAll(SHEETS, sheet => headDir == 0 || sheet != HEAD);
        Dice.Shuffle(sheets);
        return [.. sheets.Select(sheet => Spawn(w, sheet, x: 0))];
    }

    static TitanWreckPart SpawnHead(World w, float x, int headDir)
    {
        var head = headDir == 0 ? null : Spawn(w, HEAD, x);
        head?.SetFlip(headDir < 0);
        return head;
    }
}
