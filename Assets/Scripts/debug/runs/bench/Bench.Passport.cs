namespace Tarnwel;

// Writes the run's report, the passport, into a file, and sends it.
public sealed partial class Bench
{
    /// <summary>
    /// Seconds that the server may take to receive a passport: at the end of a run, and when it is sent from the menu.
    /// </summary>
    const int SEND_SECONDS = 15, RESEND_SECONDS = 30;

    /// <summary>The result's lines about the stages.</summary>
    string resultText;

    /// <summary>The result's line about the upload, be it under way, done or failed.</summary>
    string sent = "";
    bool uploading;

    /// <summary>Describes the machine and the build in the passport.</summary>
    void Fill()
    {
        (pass.date, pass.build) = ($"{DateTime.Now:yyyy-MM-dd HH:mm:ss}", App.Version);
        (pass.cpu, pass.gpu, pass.os, pass.api) = (App.Processor, App.GraphicsDevice, App.System, App.GraphicsApi);
        pass.device = $"{pass.gpu} · {pass.cpu}{(Snow ? " · снег" : "")}";
        (pass.cores, pass.ramMb, pass.vramMb) = (Environment.ProcessorCount, App.MemoryMegabytes, App.GraphicsMegabytes);
        (pass.width, pass.height, pass.refreshHz) = (Display.Width, Display.Height, (float)Display.CurrentMode.Rate);
        (pass.development, pass.save) = (App.DevelopmentBuild, ShippedSave != null);
        pass.allocBy = "счётчик аллокаций потока";
    }

    void Finish()
    {
        Running = Counters.MeasuresGpu = false;
        string json = Json.Write(pass, pretty: true);
        Keep(json, $"bench_{DateTime.Now:yyyy-MM-dd_HH-mm-ss}_{pass.build}.json");
        resultText = $"Контрольный прогон готов · сборка {pass.build}\n" + string.Concat(pass.stages.Select(s =>
            $"{s.title}: {s.fps:0} к/с · кадр {s.avgMs:0.0} мс · 1 % худших {s.fpsLow1:0} к/с\n"));
        Send(json);
        label.Text = resultText + sent + (StayOpen ? "Дальше — меню паузы" : "Игра закроется сама");
        MoveBarBelowText();
    }

    /// <summary>Saves the passport. When the game runs in its project folder, a copy goes to perf/runs there.</summary>
    static void Keep(string json, string name)
    {
        try
        {
            string path = Path.Combine(Folder, name);
            SafeFile.Write(path, json);
            Log.Info("Контрольный прогон: паспорт " + path);
            if (GameConfig.Project != null && !GameConfig.Snapshot)
                SafeFile.Write(Path.Combine(GameConfig.Project, "perf", "runs", name), json);
        }
        catch (Exception error) { Log.Warn("Контрольный прогон: паспорт не записан — " + error.Message); }
    }

    void Send(string json)
    {
        uploading = Post(json, SEND_SECONDS, call =>
        {
            uploading = false;
            Log.Info("Контрольный прогон: паспорт на хостинг — " + Verdict(call));
            sent = call.Ok ? "Паспорт отправлен на страницу\n" : Failed(call.Error == "" ? $"{call.Status}" : call.Error);
        });
        sent = uploading ? "Паспорт отправляется…\n" : Failed("сборка не знает адреса");
    }

    /// <summary>Returns a red line. The reason may be in the server's own words, so tags in it are taken out.</summary>
    static string Failed(string why) =>
        $"<color=#FF5A5A>Паспорт не отправлен: {why.Replace('<', '[').Replace('>', ']')}</color>\n";

    static string Verdict(WebCall call) => call.Ok ? "принят" : $"не принят: {call.Status} {call.Error}";

    /// <summary>Begins to send the newest passport again; returns false if it can't.</summary>
    /// <param name="done">Is told later whether the passport arrived.</param>
    public static bool Resend(Action<bool> done)
    {
        try
        {
            if (!Directory.Exists(Folder)) return false;
            string newest = Directory.GetFiles(Folder, "bench_*.json").MaxBy(File.GetLastWriteTimeUtc);
            return newest != null && Post(File.ReadAllText(newest), RESEND_SECONDS, call =>
            {
                Log.Info($"Паспорт {Path.GetFileName(newest)} ещё раз — {Verdict(call)}");
                done(call.Ok);
            });
        }
        catch (Exception error)
        {
            Log.Warn("Паспорт ещё раз не отправлен — " + error.Message);
            return false;
        }
    }
}
