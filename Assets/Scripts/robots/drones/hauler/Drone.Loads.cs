namespace Tarnwel;

// What the hauling drone fetches, and where it takes that.
public partial class Drone
{
    /// <summary>
    /// target: the thing that the drone flies to. cargo: what its load comes from: a turret's part, a deposit, or a loose chunk of
    /// ore, which is destroyed when it is picked up.
    /// </summary>
    IHaul target, cargo;
    bool carrying;

    /// <summary>Height of the load's picture in pixels.</summary>
    float cargoTop = ORE_TOP;

    /// <summary>True if the load goes onto the belt, to the plate "slot"; false if it goes to dropPoint.</summary>
    bool toBelt = true;
    int slot;
    Vector2 dropPoint;

    /// <summary>The turret whose printer gets the ore.</summary>
    Turret ironFor;

    /// <summary>Where the drone must be to grab its target, and to set its load down.</summary>
    Vector2 GrabPoint => target.Lives() ? target.HaulAt() - new Vector2(0, GRIP_BITE) : pos;
    Vector2 CarryPoint => toBelt ? belt.DropAt(slot) : dropPoint + new Vector2(0, cargoTop - GRIP_BITE);

    /// <summary>The turret that gets the load, be it ore or one of its parts; null for none.</summary>
    Turret Addressee => ironFor.Alive() ?? (cargo as TurretPart)?.Owner.Alive();

    /// <summary>Whether the drone is just setting something down at this turret.</summary>
    public bool LandsAt(Turret turret) => carrying && !toBelt && SettingDown && Addressee == turret;

    /// <summary>Whether the drone carries anything at all, is on its way to fetch iron, or could fetch some.</summary>
    public bool IronToFetch(World w) => carrying || target.Alive() is { HaulToBelt: true } || FindOre(w) != null;

    /// <summary>Returns what to fetch next: parts of turrets first, and ore only if it has somewhere to go.</summary>
    /// <param name="beltOpen">whether the belt takes ore, or a turret's printer asks for iron</param>
    IHaul FindLoad(World w, bool beltOpen) => Nearest(TurretPart.All) ?? (beltOpen ? FindOre(w) : null);

    IHaul FindOre(World w) => Nearest(OreShard.All, Nearest(w.OreNodes));

    /// <summary>
    /// Returns the thing that is nearest to the belt, wherever the drone is. The world's drone leaves a test stand's things
    /// alone.
    /// </summary>
    IHaul Nearest<T>(List<T> things, IHaul best = null) where T : Entity, IHaul
    {
        foreach (var thing in things)
            if (thing.Lives() && thing.HaulReady && InMyStage(thing) && (best == null || FromBelt(thing) < FromBelt(best)))
                best = thing;
        return best;
    }

    bool InMyStage(Entity thing) => thing.Object.Parent == Object.Parent;

    /// <summary>Pixels between a thing and the belt.</summary>
    float FromBelt(IHaul thing) => Math.Abs(thing.HaulX - belt.X);

    /// <summary>Reserves a thing and sets out for it; returns false if it is null.</summary>
    bool Fetch(IHaul found)
    {
        if (found == null) return false;
        // Without a free plate it is meant for the first one; Reroute looks again on the way back.
        (found.Reserved, target, slot) = (true, found, Math.Max(belt.FreeSlot(), 0));
        Enter(St.ToNode);
        return true;
    }

    /// <summary>Leaves its errand to another drone. Iron in its claws is lost, so the turret that waits for it asks again.</summary>
    protected override void OnGone()
    {
        target.Alive()?.Reserved = false;
        if (carrying) cargo.Alive()?.DroneLost();
        if (ironFor.Alive() is { } turret) World.I.Alive()?.RequestIron(turret);
    }

    bool TakeNext(World w) => Fetch(FindLoad(w, belt.FreeSlot() >= 0 || w.HasIronRequest));

    /// <summary>
    /// Looks for the next thing to fetch, or flies home. Called when a load is delivered, or when the target is gone.
    /// </summary>
    void CarryOn(World w)
    {
        target = null;
        if (!TakeNext(w)) Enter(St.Home);
    }

    /// <summary>Picks the target up, and sets out for the place where it belongs.</summary>
    void Take(World w)
    {
        Sfx.At("drone_grab", pos.X);
        (cargo, target, carrying) = (target, null, true);
        (load.Sprite, cargoTop, toBelt) = (Tex.One(cargo.HaulSheet), cargo.HaulTop, cargo.HaulToBelt);
        if (cargo is TurretPart part && part.Owner.Lives()) part.Owner.Courier = this;
        dropPoint = toBelt ? default : cargo.HaulDropAt();
        if (toBelt) ServePrinter(w);
        cargo.Hauled();
        Enter(St.ToBelt); // or to a turret, if toBelt is false
    }

    /// <summary>Aims at a free plate of the belt; if there is none, a printer that asks for iron gets the ore.</summary>
    void Reroute(World w)
    {
        if (belt.FreeSlot() is >= 0 and var free) slot = free;
        else if (w.HasIronRequest && ServePrinter(w)) Enter(St.ToBelt);
    }

    /// <summary>Takes the load to a turret whose printer asks for iron; returns false if there is none.</summary>
    bool ServePrinter(World w)
    {
        ironFor = w.TakeIronRequest().Alive();
        if (ironFor == null) return false;
        (ironFor.Courier, toBelt, dropPoint) = (this, false, new(ironFor.X, ironFor.IronDropY));
        return true;
    }

    /// <summary>Sets the load down, and looks for the next one.</summary>
    void Put(World w)
    {
        if (toBelt && (!belt.CanAccept() || belt.PutOre(slot) < 0))
        {
            // The belt is moving, or has no plate under the claws: the drone aims again.
            Enter(St.AimBelt);
            return;
        }
        Sfx.At("drone_grab", pos.X);
        carrying = false;
        if (!toBelt)
        {
            ironFor.Alive()?.TakeIron();
            DropSpot = load.Object.Position;
            cargo.Alive()?.Delivered();
        }
        (cargo, ironFor, toBelt) = (null, null, true);
        CarryOn(w);
    }
}
