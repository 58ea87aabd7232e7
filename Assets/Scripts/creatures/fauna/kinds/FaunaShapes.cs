/*
 * Maps an animal's string key to its fixed measures through one switch, which builds the value
 * anew on each call, so there is no table to fill first and no shared state.
 */
namespace Tarnwel;

/// <summary>
/// Sizes measured from the animals' pictures by "tools/art -- tables"; not to be changed by hand. <see cref="Fauna.Kind"/> tells
/// what they mean.
/// </summary>
public static class FaunaShapes
{
    /// <summary>
    /// Being a struct, a Shape can't be null: its default has both vectors at (0, 0) and a Stride
    /// of 0, so code that divides by Stride must rule out 0 first.
    /// </summary>
    public readonly record struct Shape(Vector2 Organ, Vector2 Stand, float Stride);

    /// <summary>
    /// Keys match exactly, case included. An unknown or null key throws nothing but falls through
    /// to the default: "fennec" gives a Stride of 24, "Fennec" gives 0.
    /// </summary>
    public static Shape Of(string key) => key switch
    {
        "grazer"    => new(new(-0.5f, 4.5f),   new(-0.5f, 3.5f),   8),
        "bug"       => new(new(-1.5f, 5.5f),   new(-2.5f, 5.5f),   8),
        "tripod"    => new(new(0.5f, 9.5f),    new(-0.5f, 9.5f),   6),
        "druse"     => new(new(-3.5f, 17.5f),  new(-3.5f, 17.5f),  8),
        "climber"   => new(new(-7.5f, 16.5f),  new(-7.5f, 16.5f),  16),
        "stick"     => new(new(0.5f, 8.5f),    new(0.5f, 8.5f),    8),
        "shroom"    => new(new(-3.5f, 9.5f),   new(-4.5f, 9.5f),   8),
        "mosser"    => new(new(-2.5f, 7.5f),   new(-2.5f, 7.5f),   16),
        "keg"       => new(new(-0.5f, 15.5f),  new(-0.5f, 15.5f),  16),
        "ray"       => new(new(-6.5f, 16.5f),  new(-6.5f, 16.5f),  8),
        "armadillo" => new(new(-0.5f, 19.5f),  new(-0.5f, 19.5f),  8),
        "fennec"    => new(new(1.5f, 24.5f),   new(4.5f, 14.5f),   24),
        "millipede" => new(new(-1.5f, 8.5f),   new(-1.5f, 8.5f),   8),
        "stinger"   => new(new(-4.5f, 22.5f),  new(-4.5f, 22.5f),  8),
        "sandfish"  => new(new(-4.5f, 5.5f),   new(-4.5f, 11.5f),  8),
        "stilt"     => new(new(-1.5f, 18.5f),  new(-1.5f, 18.5f),  12),
        "cactus"    => new(new(0.5f, 30.5f),   new(0.5f, 21.5f),   8),
        _ => default,
    };
}
