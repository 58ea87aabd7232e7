namespace Tarnwel;

public partial class RocketAssembly
{
    /// <summary>
    /// Returns the workshops, in the order from the bottom of the rocket to its top. A workshop that is missing is never ready.
    /// </summary>
    /// <param name="cargoOrder">Sorting order of a part on the ropes.</param>
    /// <param name="groundOrder">Sorting order of a part that has been set down on the tower.</param>
    /// <param name="clampOrder">Sorting order of the clamps while they hold the drone on a workshop's pad.</param>
    public static Source[] Sources(
        Func<Smelter> smelter, Func<Centrifuge> carousel, Func<Hive> hive, int cargoOrder, int groundOrder, int clampOrder) =>
    [
        new()
        {
            Name = "двигательный модуль",
            Ready = () => smelter().Alive() is { Ready: true },
            Pickup = (drone, x, y, done) => smelter().Alive()?.Pickup(drone, x, cargoOrder, groundOrder, y, done) == true,
            Lifted = () => smelter().Alive() is { CargoLifted: true },
        },
        new()
        {
            Name = "командный модуль",
            Ready = () => carousel().Alive() is { Ready: true },
            Pickup = (drone, x, y, done) =>
                carousel().Alive()?.Pickup(drone, x, cargoOrder, groundOrder, clampOrder, y, done) == true,
            Lifted = () => carousel().Alive() is { CargoLifted: true },
        },
        new()
        {
            Name = "головной обтекатель",
            Ready = () => hive().Alive() is { Ready: true },
            Pickup = (drone, x, y, done) =>
                hive().Alive()?.Pickup(drone, x, cargoOrder, groundOrder, clampOrder, y, done) == true,
            Lifted = () => hive().Alive() is { CargoLifted: true },
        },
    ];
}
