/*
 * Hands each configuration section of the live instance to one SourceBake, then has it write; a
 * missing source or an exception while baking gives false and a reason in the report.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Writes the live values into the game's source, where they are the built-in ones of the next build.</summary>
    public static bool BakeToSource(out string report)
    {
        string source = SourcePath;
        if (source == null || !File.Exists(source))
        {
            report = "Исходник не найден: " + (source ?? "путь неизвестен");
            return false;
        }
        try
        {
            var bake = new SourceBake(source);
            foreach (var section in ConfigFields.Sections) bake.PutSection(section, I);
            // Comes after the loop, so an exception in any section skips this call.
            bake.Write();
            // Missed numbers don't fail the bake: with Missed at 2 the report adds that count, yet
            // the result is true.
            report = $"Записано в код чисел: {bake.Written}" + (bake.Missed > 0 ? $", не нашлось: {bake.Missed}" : "") +
                     ". Пока игра не пересобрана, они останутся жёлтыми: в этом exe зашиты прежние числа.";
            return true;
        }
        catch (Exception e)
        {
            report = "Не записать в исходник: " + e.Message;
            return false;
        }
    }
}
