namespace Tarnwel;

// A waterer looks after the weed by the plinth: it pours, and fusses about until the weed is thirsty again.
public partial class Robot
{
    enum WeedLeg { ToWeed, Pour, Fuss }

    /// <summary>Pixels from the weed at which the waterer pours.</summary>
    const float WEED_STAND = 44;

    /// <summary>Pixels from the weed up to which the waterer can pour. Places right beside it lie no farther off.</summary>
    const float WEED_NEAR = 58;

    /// <summary>Minimum pixels from the weed at which the waterer stops.</summary>
    const float WEED_CLEAR = 0.6f * WEED_STAND;

    /// <summary>Pixels from the weed within which the waterer no longer turns towards it.</summary>
    const float WEED_FACE = 2;

    WeedLeg weedLeg;

    /// <summary>
    /// weedPourT: seconds of pouring. weedFussX: the place to fuss at next. weedFussWait: seconds until the robot goes there.
    /// </summary>
    float weedPourT, weedFussX, weedFussWait;

    /// <summary>True while the robot goes to the next place to fuss at.</summary>
    bool weedFussGo;

    bool PouringWeed => weedDuty.Lives() && weedLeg == WeedLeg.Pour;

    /// <summary>Looks after the weed for one frame; false if the robot has no living weed to look after.</summary>
    bool WeedJob(float dt, World w)
    {
        if (weedDuty is not { Alive: true } weed || !weed.Lives())
        {
            weedDuty = null;
            return false;
        }
        // The weed grows between the tree and the gardeners' dome, so the dome's side is the one away from the tree.
        int side = GardenHome(w) >= weed.X ? 1 : -1;
        switch (weedLeg)
        {
            case WeedLeg.ToWeed:
                if (MoveTo(weed.X + side * WEED_STAND, dt)) (weedLeg, weedPourT) = (WeedLeg.Pour, 0);
                break;
            // A storm or a blow can drive the robot away while it pours.
            case WeedLeg.Pour when Math.Abs(weed.X - X) > WEED_NEAR: weedLeg = WeedLeg.ToWeed; break;
            case WeedLeg.Pour: Pour(dt, weed); break;
            default:
                // At 0 the weed has wilted.
                if (weed.Drink <= 0 && !weedFussGo) weedLeg = WeedLeg.ToWeed;
                else Fuss(dt, weed, side);
                break;
        }
        return true;
    }

    void Pour(float dt, Weed weed)
    {
        Halt(dt);
        FaceTo(weed.X);
        working = true;
        weed.Water();
        weedPourT += dt;
        if (weedPourT < GameConfig.I.tree.workTime) return;
        weedLeg = WeedLeg.Fuss;
        (weedFussGo, weedFussWait) = (false, FussPause());
    }

    void Fuss(float dt, Weed weed, int side)
    {
        if (weedFussGo)
        {
            if (MoveTo(weedFussX, dt)) (weedFussGo, weedFussWait) = (false, FussPause());
            return;
        }
        Halt(dt);
        if (Math.Abs(weed.X - X) > WEED_FACE) FaceTo(weed.X);
        weedFussWait -= dt;
        if (weedFussWait > 0) return;
        weedFussX = FussSpot(weed, side);
        weedFussGo = true;
    }

    static float FussPause()
    {
        float least = Math.Max(0, GameConfig.I.tree.weedFussPauseMin);
        return Dice.Range(least, Math.Max(least, GameConfig.I.tree.weedFussPauseMax));
    }

    /// <summary>
    /// Returns the next place to fuss at: often right beside the weed, otherwise a short way off, mostly on the side away from
    /// the tree.
    /// </summary>
    float FussSpot(Weed weed, int side)
    {
        var cfg = GameConfig.I.tree;
        float reach = Math.Max(WEED_STAND, cfg.weedFussReach), toTree = Math.Clamp(cfg.weedFussTree, WEED_STAND, reach);
        float lo = weed.X - (side < 0 ? reach : toTree), hi = weed.X + (side < 0 ? toTree : reach);
        float spot;
        if (Dice.value < Maths.Clamp01(cfg.weedFussNear))
        {
            float off = Dice.Range(WEED_STAND, WEED_NEAR);
            spot = weed.X + (Dice.value < 0.5f ? off : -off);
        }
        else
        {
            float hop = Math.Max(WEED_STAND, cfg.weedFussHop), from = Math.Max(lo, X - hop), to = Math.Min(hi, X + hop);
            spot = from < to ? Dice.Range(from, to) : Dice.Range(lo, hi);
        }
        if (Math.Abs(spot - weed.X) < WEED_CLEAR) spot = weed.X + (spot >= weed.X ? WEED_STAND : -WEED_STAND);
        return Math.Clamp(spot, lo, hi);
    }
}
