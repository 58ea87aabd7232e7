namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Everything that keeps its state in the party's file. Any other entity must say why it doesn't.</summary>
    public static readonly Type[] SAVED =
    [
        typeof(Protagonist), typeof(Robot), typeof(Enemy), typeof(Grazer),
        typeof(Wall), typeof(OreNode), typeof(Rock), typeof(OreShard), typeof(Wreck), typeof(Drone),
        typeof(Conveyor), typeof(Factory), typeof(Annex), typeof(ChargeStation), typeof(Reactor), typeof(Caravan),
        typeof(Hq), typeof(Plinth), typeof(Turret), typeof(TurretLab), typeof(TurretOrb),
        typeof(Satellite), typeof(Cocoon), typeof(PackWorkshop), typeof(SandOracle), typeof(DuneTrap), typeof(Den),
        typeof(IronPile), typeof(AcidPlant), typeof(Crawler), typeof(LostPlanks), typeof(Outpost), typeof(OutpostDepot),
    ];
}
