namespace Tarnwel.Art;

/// <summary>The winter's sheets on the page of <see cref="Contact"/>, and how many frames of each it shows.</summary>
static class WinterContact
{
    public static readonly (Sheet[] Parts, int Shown)[] Groups =
    [
        ([WinterBus.Sheet], 2),    ([WinterHouse.Sheet], 2),    ([WinterCrystal.Sheet], 4),      ([WinterAnimals.Woolly], 8),
        ([WinterAnimals.Glim], 4), ([WinterWeather.Drift], 4),  ([WinterWeather.Icicles], 4),    ([WinterFirs.Small], 4),
        ([WinterFirs.Middle], 4),  ([WinterFirs.Large], 4),     ([WinterPlanes.Far], 1),         ([WinterPlanes.Middle], 1),
        ([WinterPlanes.Near], 1),  ([WinterWeather.Flurry], 1), ([WinterWeather.Snowflakes], 1), ([WinterGround.CrossSection], 1),
        ([WinterGround.Ridge], 1),
    ];
}
