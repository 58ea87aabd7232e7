namespace Tarnwel;

/// <summary>The small things that lie about on the ground, and the grass of the meadow.</summary>
public sealed partial class GroundDecor
{
    /// <summary>How fast grass sways: 1 in still air, up to 2.5 in a dust storm.</summary>
    [Party] public static float WindK = 1;

    /// <summary>Switches and a seed of the garden stand.</summary>
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static bool ShowLawn = true, ShowAccents = true;
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static int StandSalt;

    readonly Kit biome;

    [Unbuilt] public GroundDecor(SceneObject parent, Kit biome) => this.biome = biome;

    [Unbuilt] public void Drop() { }

    /// <summary>
    /// Draws what the views show, each given by its middle and its half width. The second middle is no number when there is
    /// one view.
    /// </summary>
    [Unbuilt]
    public void Draw(float camX, float halfW, float camX2, float halfW2, IReadOnlyList<(float x, float half)> more) { }
}
