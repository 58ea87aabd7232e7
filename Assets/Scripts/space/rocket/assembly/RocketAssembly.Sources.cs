namespace Tarnwel;

public partial class RocketAssembly
{
    /// <summary>From the bottom of the rocket to its top. A workshop that is missing is never ready.</summary>
    /// <param name="cargoOrder">Of a part on the ropes, of one on the ground, and of the clamps that hold it on its pad.</param>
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
            Pickup = (drone, x, y, done) => hive().Alive()?.Pickup(drone, x, cargoOrder, groundOrder, clampOrder, y, done) == true,
            Lifted = () => hive().Alive() is { CargoLifted: true },
        },
    ];
}
