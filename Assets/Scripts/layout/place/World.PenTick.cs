namespace Tarnwel;

// The training pen: a new player builds its first wall, brings down the mound behind it, and is free.
public sealed partial class World
{
    /// <summary>Seconds without a beam after which a mound falls by itself if its wall stands.</summary>
    const float PEN_SELF_FALL = 2;

    // By side, left and right.
    readonly bool[] penOpened = new bool[2];
    readonly float[] penIdle = new float[2];

    void TutorialTick(float delta)
    {
        if (!Tutorial) return;
        for (int i = 0; i < 2; i++) WatchPenWall(i, delta);
        if (!TutorialRunning || SkipTick()) return;
        var (left, right) = (PenWalls[0], PenWalls[1]);
        if (!left.Lives() && !right.Lives())
        {
            EndTutorial("загона нет");
            return;
        }
        if (left.Lives() && right.Lives())
        {
            PayOther(left, right, "правая");
            PayOther(right, left, "левая");
        }
        if (PenOpen(0)) EndTutorial("слева рухнул завал");
        else if (PenOpen(1)) EndTutorial("справа рухнул завал");
    }

    void WatchPenWall(int i, float delta)
    {
        var wall = PenWalls[i];
        if (!wall.Lives() || wall.Level <= 0) return;
        if (!penOpened[i])
        {
            penOpened[i] = true;
            Log.Info($"Обучение: {(i == 0 ? "левая" : "правая")} нулевая стена встала — проход открыт навсегда");
        }
        var mound = Blockade.Behind(wall);
        if (!mound.Lives() || mound.Falling) return;
        penIdle[i] += delta;
        if (penIdle[i] < PEN_SELF_FALL) return;
        mound.Fall();
        Log.Info($"Обучение: завал {(i == 0 ? "слева" : "справа")} без луча рухнул сам");
    }

    /// <summary>One way out is enough to learn it: the wall on the other side comes free.</summary>
    static void PayOther(Wall won, Wall other, string name)
    {
        var mound = Blockade.Behind(won);
        if (!mound.Lives() || !mound.Taken && !mound.Falling) return;
        if (other.Level == 0 && !other.Pending && other.Order()) Log.Info($"Обучение: {name} нулевая стена оплатилась сама");
    }
}
