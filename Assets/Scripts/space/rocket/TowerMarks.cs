namespace Tarnwel;

/// <summary>Marks on the tower that tell which parts are still missing.</summary>
[NotSaved("метки вышки: читаются со сборки каждый кадр")]
public sealed partial class TowerMarks : Component
{
    [Unbuilt] public static void Attach(LaunchTower tower) { }
}
