using System.Reflection;

namespace Tarnwel;

// Every kind of thing has to decide whether it is saved, so that none is forgotten.
public sealed partial class World
{
    /// <summary>The kinds of entities with records of their own in the party's file. Any other kind must say why it has none.</summary>
    public static readonly Type[] SAVED =
    [
        typeof(Protagonist), typeof(Robot), typeof(Enemy), typeof(Grazer),
        typeof(Wall), typeof(OreNode), typeof(Rock), typeof(OreShard), typeof(Wreck), typeof(Drone),
        typeof(Conveyor), typeof(Factory), typeof(Annex), typeof(ChargeStation), typeof(Reactor), typeof(Caravan),
        typeof(Hq), typeof(Plinth), typeof(Turret), typeof(TurretLab), typeof(TurretOrb),
        typeof(Satellite), typeof(Cocoon), typeof(PackWorkshop), typeof(SandOracle), typeof(DuneTrap), typeof(Den),
        typeof(IronPile), typeof(AcidPlant), typeof(Crawler), typeof(LostPlanks), typeof(Outpost), typeof(OutpostDepot),
    ];

    /// <summary>Complains about things that are neither saved nor marked as not saved.</summary>
    public void AuditSave()
    {
        foreach (string name in SaveAudit())
            Log.Error($"Сохранение: вещь «{name}» не решила, пишется ли она. " +
                "Впишите её в World.SAVED вместе с Capture и Restore или пометьте [NotSaved(\"почему\")].");
    }

    /// <summary>Names the things about which AuditSave complains.</summary>
    public static List<string> SaveAudit() =>
        [.. typeof(Entity).Assembly.GetTypes().Where(Undecided).Select(static type => type.Name)];

    /// <summary>Whether the class of a thing says neither how it is saved nor why it isn't.</summary>
    static bool Undecided(Type type) =>
        !type.IsAbstract && type.IsSubclassOf(typeof(Entity)) && !type.IsDefined(typeof(NotSavedAttribute), inherit: true) &&
        !SAVED.Any(saved => saved.IsAssignableFrom(type));
}
