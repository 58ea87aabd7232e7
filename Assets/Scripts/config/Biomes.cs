namespace Tarnwel;

/// <summary>The five biomes that a world can be.</summary>
public static class Biomes
{
    [Lasting("the game's data; no world changes it")]
    public static readonly BiomeCard[] All =
    [
        new() { Number = 1, Key = "wastes", Title = "Пустоши" },
        new() { Number = 2, Key = "desert", Title = "Пустыня" },
        new() { Number = 3, Key = "winter", Title = "Зима" },
        new() { Number = 4, Key = "islands", Title = "Острова" },
        new() { Number = 5, Key = "megapolis", Title = "Мегаполис" },
    ];
}
