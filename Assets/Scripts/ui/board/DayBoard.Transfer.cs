using static Tarnwel.DayBoardData;

namespace Tarnwel;

// A full board waits for the hero, and then pours its light through the tube into the next crest lamp.
public sealed partial class DayBoard
{
    /// <summary>Seconds between two grains of light, and their speed in pixels per second.</summary>
    const float GRAIN_EVERY = 0.06f, GRAIN_SPEED = 150;

    /// <summary>Seconds for which a new crest lamp (a "half") flashes.</summary>
    const float HALF_FLASH = 0.6f;

    /// <summary>Seconds after a transfer until small lamps are lit for the sols that ended while the board was busy.</summary>
    const float CHASE_AFTER = 0.8f;

    /// <summary>The light of one small lamp on its way to the crest lamp.</summary>
    sealed class Grain(Vector2[] path)
    {
        public readonly Vector2[] Path = path;

        /// <summary>Pixels of the path covered so far.</summary>
        public float Travelled;
    }

    readonly List<Grain> grains = [];

    /// <summary>Seconds since each crest lamp was lit; OFF once its halo isn't fresh any more.</summary>
    readonly float[] halfLitT = [OFF, OFF, OFF];

    /// <summary>Seconds since the transfer began, and since the new crest lamp flashed; OFF when not running.</summary>
    float transferT = OFF, halfFlashT = OFF;

    /// <summary>Grains that have left their lamps, and those that have reached the crest lamp.</summary>
    int sent, arrived;

    /// <summary>True while a full board waits for a hero to come near, to pour its light into the next crest lamp.</summary>
    internal bool waitHero;

    void BeginTransfer()
    {
        if (!waitHero || dawnT >= 0 || transferT >= 0 || overT >= 0 || !heroNear) return;
        (waitHero, sent, arrived, transferT) = (false, 0, 0, 0);
    }

    void TransferStep(float dt)
    {
        if (transferT < 0) return;
        transferT += dt;
        for (; sent < lamps && transferT >= sent * GRAIN_EVERY; sent++) grains.Add(new(PathFrom(lamps - 1 - sent)));
        for (int i = grains.Count - 1; i >= 0; i--)
        {
            if ((grains[i].Travelled += GRAIN_SPEED * dt) < Polyline.Length(grains[i].Path)) continue;
            grains.RemoveAt(i);
            arrived++;
        }
        if (arrived < lamps) return;
        (transferT, halfFlashT, hopT) = (OFF, 0, 0);
        Burst(Half(halves).At, count: 9, BLUE[4], life: 0.9f);
        LightCrest();
        if (Behind) chaseT = CHASE_AFTER;
    }

    /// <summary>Puts out the small lamps and lights the next crest lamp instead.</summary>
    void LightCrest() => (small, halfLitT[halves++]) = (0, 0);

    void FadeCrests(float dt)
    {
        for (int i = 0; i < HALVES; i++) Run(ref halfLitT[i], dt, GameConfig.I.world.boardHaloFresh);
        Run(ref halfFlashT, dt, HALF_FLASH);
    }

    Vector2[] PathFrom(int lamp)
    {
        var crest = Half(Math.Min(halves, HALVES - 1)).At;
        return [Centre(lamp), ELBOW, TUBE_FOOT, OnThisBoard(TUBE_TOP), new(crest.X, CREST_Y + lift), crest + new Vector2(0, 2)];
    }

    void DrawGrains()
    {
        foreach (var grain in grains)
        {
            Cell(Polyline.At(grain.Path, grain.Travelled), BLUE[4], alpha: 1, L_SPARK);
            Cell(Polyline.At(grain.Path, Math.Max(0, grain.Travelled - 1.5f)), BLUE[2], alpha: 0.8f, L_SPARK);
        }
    }
}
