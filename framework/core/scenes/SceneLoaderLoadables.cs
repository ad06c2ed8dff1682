using ZUB.Utility;

namespace ZUB.SceneManagement;

public abstract partial class SceneLoaderBase
{
    /// <summary>Work that has not moved for so long (real seconds) is given up, so that no curtain stays closed for ever.</summary>
    const float patience = 60;

    /// <summary>The next change of scene waits for this.</summary>
    public static void AddLoadable(ILoadable? loadable)
    {
        if (loadable is { isDone: false }) run.Value.loaddable_list.Add(loadable);
    }

    /// <summary>The curtain is closed, and opens only when this is done.</summary>
    public static bool IsAwaited(ILoadable loadable) => IsLoadingLevel() && run.Value.loaddable_list.Contains(loadable);

    public static void RemoveLoadable(ILoadable? loadable)
    {
        if (loadable is { isDone: false }) RemoveLoadable(loadable.identifier);
    }

    public static void RemoveLoadable(string identifier)
    {
        if (string.IsNullOrEmpty(identifier)) return;
        var list = run.Value.loaddable_list;
        foreach (var l in list.Where(l => l.identifier == identifier).ToArray())
        {
            Dispose(l);
            list.Remove(l);
        }
    }

    public static T? FindLoadable<T>() where T : class, ILoadable => run.Value.loaddable_list.OfType<T>().FirstOrDefault();

    public static bool IsResourcesAreWaiting()
    {
        var list = run.Value.loaddable_list;
        if (list.Exists(l => !l.isDone)) return true;
        list.Clear();
        return false;
    }

    /// <summary>The routine that does all waiting work, or null when there is none.</summary>
    public static IEnumerator? LoadResourcesAction()
    {
        if (IsResourcesAreWaiting()) return new LoadResources().Run();
        ZUBDebug.SceneLoader.Log("Not found waiting respurces for target scene");
        return null;
    }

    static void Dispose(ILoadable l)
    {
        try { l.Dispose(); }
        catch (Exception e) { ZUBDebug.SceneLoader.Exception("Loadable", e); }
    }

    /// <summary>Does the work of one change of scene, one thing after another.</summary>
    sealed class LoadResources
    {
        readonly string loading_message = Languages.GetLanguage() == Languages.Language.Russian
            ? " Пожалуйста, подождите, скачивается обновление." : " Please wait, the update is downloading.";
        readonly List<ILoadable> list = run.Value.loaddable_list;
        float done_percent, load_percent;
        ServiceMessage? service_mes;

        public IEnumerator Run()
        {
            try
            {
                for (int next; (next = list.FindIndex(l => !l.isDone)) >= 0;)
                {
                    done_percent = next / (float)list.Count;
                    yield return HandleLoadable(list[next]);
                }
            }
            finally { if (service_mes.Alive()) service_mes.HideMessage(); }      // also when the change is broken off
            list.Clear();
        }

        IEnumerator HandleLoadable(ILoadable loadable)
        {
            ZUBDebug.SceneLoader.Log("Load resources for scene: " + loadable.identifier);
            var work = RoutineHandler.Start(Guarded(loadable.GetEnumerator()));
            double moved = Time.RealNow;
            float furthest = -1;        // a bar that only runs round and round gets no further
            while (work is { IsRunning: true })
            {
                if (loadable.progress > furthest || WarningPanel.IsShown) (furthest, moved) = (Math.Max(furthest, loadable.progress), Time.RealNow);
                else if (Time.RealNow - moved > patience)
                {
                    ZUBDebug.SceneLoader.Error($"{loadable.identifier} does not get any further and is given up");
                    work.Stop();
                    Dispose(loadable);
                    yield break;
                }
                ShowProgress(loadable);
                yield return null;
            }
            if (!loadable.isDone) Dispose(loadable);
        }

        /// <summary>Work that throws counts as finished, and so does every piece of work inside it.</summary>
        static IEnumerator Guarded(IEnumerator? work)
        {
            using var cleanUp = work as IDisposable;
            while (true)
            {
                try { if (work?.MoveNext() != true) yield break; }
                catch (Exception e)
                {
                    ZUBDebug.SceneLoader.Exception("Loadable", e);
                    yield break;
                }
                yield return work.Current is IEnumerator inside ? Guarded(inside) : work.Current;
            }
        }

        void ShowProgress(ILoadable loadable)
        {
            float goal = done_percent + loadable.progress / list.Count;
            load_percent = Utils.MoveTowards(load_percent, goal, Time.Delta);
            ChangeLoadProgress(load_percent);
            string? bytes = loadable.GetProgressBytesString();
            if (!string.IsNullOrEmpty(bytes))
                service_mes = ServiceMessage.Show(bytes + loading_message).SetPosition(TextAnchor.LowerCenter).SetAlligment(TextAnchor.MiddleCenter);
            else if (service_mes != null)
            {
                service_mes.HideMessage();
                service_mes = null;
            }
        }
    }
}
