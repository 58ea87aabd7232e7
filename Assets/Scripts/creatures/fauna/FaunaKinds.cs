namespace Tarnwel;

/// <summary>The kinds of peaceful animals.</summary>
public static partial class FaunaKinds
{
    [Unbuilt, Lasting("каталог: данные игры, мир их не меняет")]
    public static readonly IReadOnlyList<Fauna.Kind> Wastes = [];

    [Unbuilt, Lasting("каталог: данные игры, мир их не меняет")]
    public static readonly IReadOnlyList<Fauna.Kind> Desert = [];
}
