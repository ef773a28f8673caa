namespace Vantrel.Shooter;

public sealed partial class SaveGameManager
{
    private sealed record SaveGameJob(SaveGameType Type, string Title, DateTime Time, FileInfo? Replaces);

    private static readonly WiredEvent<SaveGameType> s_OnSaveInProgess = new();
    private static readonly WiredEvent<SaveGameType> s_OnSaveFailed = new();

    private SaveGameJob? m_Saving;

    /// <summary>A save has been accepted.</summary>
    public static event Action<SaveGameType> onSaveInProgess
    {
        add => s_OnSaveInProgess.Add(value);
        remove => s_OnSaveInProgess.Remove(value);
    }

    /// <summary>A save has been refused, or could not be collected or written. Raised on the main thread.</summary>
    public static event Action<SaveGameType> onSaveFailed
    {
        add => s_OnSaveFailed.Add(value);
        remove => s_OnSaveFailed.Remove(value);
    }

    public static bool quickSaveEnabled => instance is { m_CanQuickSave: true };
    public static bool manualSaveEnabled => instance is { m_CanManualSave: true };

    public static bool canAutoSave =>
        !inProgress && mainScene != null && !IsPlayerDead && instance is { m_Proxy.IsRunning: true };
    public static bool canQuickSave => quickSaveEnabled && canAutoSave;
    public static bool canManualSave => manualSaveEnabled && canAutoSave;

    // A load would only let him die again, and start the scene over.
    private static bool IsPlayerDead => FpsSoloCharacter.localPlayerCharacter is { isAlive: false };

    public static bool QuickSave() => SaveGameInternal(canQuickSave, SaveGameType.Quicksave);
    public static bool AutoSave() => SaveGameInternal(canAutoSave, SaveGameType.Autosave);

    /// <summary>The file that it replaces is deleted only when the new one is on the disk.</summary>
    public static bool SaveGame(string title, FileInfo? replaces = null) =>
        SaveGameInternal(canManualSave, SaveGameType.Manual, title, replaces);

    private static bool SaveGameInternal(bool allowed, SaveGameType type, string? title = null, FileInfo? replaces = null)
    {
        if (!allowed)
        {
            s_OnSaveFailed.Raise(type);
            return false;
        }

        instance!.m_Saving = new SaveGameJob(type, title ?? mainScene!.displayName, Clock.Now, replaces);
        instance.m_Proxy!.StartRoutine(instance.Save(instance.m_Saving));
        s_OnSaveInProgess.Raise(type);
        return true;
    }

    private IEnumerator<Wait> Save(SaveGameJob job)
    {
        Task<bool>? writing = null;
        try
        {
            yield return Wait.EndOfFrame;
            writing = CollectAndWrite(job);
            yield return Wait.For(writing);
        }
        finally
        {
            // Stopped before the end of the frame, as when the game quits: the scene is still there to be saved.
            writing ??= CollectAndWrite(job);
            m_Saving = null;
        }

        RefreshLists();
        if (writing.Exception != null)
            Log.Exception(writing.Exception, this);
        if (writing is not { IsCompletedSuccessfully: true, Result: true })
            s_OnSaveFailed.Raise(job.Type);
    }

    /// <summary>
    /// The task tells whether the file is on the disk. A save that lacks a component is not written: it would be the one to
    /// continue from, and push the whole ones out.
    /// </summary>
    private Task<bool> CollectAndWrite(SaveGameJob job)
    {
        using var data = new MemoryStream();
        try
        {
            serializer.BeginSerialization();
            if (IsPlayerDead || mainScene is not { } main || !Collect(job, main)) // he may have died since he asked
                return Task.FromResult(false);

            serializer.EndSerialization();
            serializer.WriteToStream(data);
        }
        catch (Exception exception) // from a scene's own save code
        {
            Log.Exception(exception, this);
            return Task.FromResult(false);
        }
        finally
        {
            serializer.Discard();
        }

        var (folder, bytes) = (Saves, data.ToArray());
        return m_Worker.AddJob(() =>
        {
            var written = folder.Write(bytes, job.Time, job.Type);
            if (written != null && job.Replaces is { } old && old.FullName != written.FullName)
                SaveFolder.Delete(old);
            return written != null;
        });
    }

    /// <summary>False when a component has failed.</summary>
    private bool Collect(SaveGameJob job, SceneSaveInfo main)
    {
        using (serializer.Nested(0, SerializationContext.MetaData))
            new SaveFileMetaData(job.Title, job.Type, job.Time, GetThumbnail(job.Type, main)).WriteProperties(serializer);

        var others = m_Scenes.FindAll(scene => scene != main);
        serializer.WriteValue(k_MainSceneKey, main.ScenePath);
        serializer.WriteValues(k_SubScenesKey, others.ConvertAll(scene => scene.ScenePath));

        var complete = true;
        foreach (var scene in others.Prepend(main))
        {
            using var nested = serializer.Nested(scene.hashedPath, SerializationContext.Scene);
            complete &= scene.WriteData(serializer);
        }
        return complete;
    }

    private SaveThumbnail? GetThumbnail(SaveGameType type, SceneSaveInfo main)
    {
        var (source, picture) = type switch
        {
            SaveGameType.Quicksave => (m_QuicksaveThumbnail, m_QsThumbnailTexture),
            SaveGameType.Autosave => (m_AutosaveThumbnail, m_AsThumbnailTexture),
            _ => (m_ManualSaveThumbnail, m_MsThumbnailTexture),
        };
        if (source == Thumbnail.Screenshot && Screenshot.TakeWithoutUi() is { } screen)
            return new SaveThumbnail(screen.Scaled(m_ScreenshotSize.X, m_ScreenshotSize.Y), m_ScreenshotCompression);
        if (source == Thumbnail.TextureFromScene)
            picture = main.thumbnailTexture ?? picture;
        return picture == null ? null : new SaveThumbnail(picture, compress: false);
    }
}
