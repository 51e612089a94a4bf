/*
 * Chooses one content command by the whole argument array, so both the first word and the number
 * of arguments must fit. The commands run to their end here, one per call. Exit code 0 means that
 * the command returned, and 1 that nothing matched and the usage went to the error stream.
 */
using Norvale.Content.Levels;
using Norvale.Content.Notices;
using Norvale.Content.Pictures;
using Norvale.Content.Schemas;
using Norvale.Content.Sounds;
using Norvale.Content.Tables;

// Makes the game's assets. Each command writes the same files every time.
switch (args)
{
    case ["icon"]:
        IconCommand.Run();
        break;
    // The rest of the arguments may be empty, so "levels" alone also matches and hands on an empty
    // array.
    case ["levels", .. string[] options]:
        LevelsCommand.Run(options);
        break;
    case ["notices", string folder, string system]:
        NoticesCommand.Run(folder, system);
        break;
    case ["pictures", string folder]:
        PicturesCommand.Run(folder);
        break;
    case ["schemas"]:
        SchemasCommand.Run();
        break;
    case ["sounds", .. string[] options]:
        SoundsCommand.Run(options);
        break;
    // Both generators belong to this command. An exception in the first keeps the second from
    // running.
    case ["tables"]:
        SettingsComponentMapGenerator.GenerateSettingsComponentMap();
        ItemConvertersMapGenerator.GenerateItemsConvertersMap();
        break;
    // No arguments, a different case such as "Icon", or one argument too many, as in "icon x", all
    // end here.
    default:
        Console.Error.WriteLine("Content icon               what Windows shows for the program's file");
        Console.Error.WriteLine("Content levels [CODE...]   the level packs and their dictionaries; named: only \"en\", \"de\" ...; --show prints them;");
        Console.Error.WriteLine("                           --new replaces good levels too; --figures only counts");
        Console.Error.WriteLine("Content notices FOLDER SYSTEM");
        Console.Error.WriteLine("                           whose work goes along with the program published there; publishing does it");
        Console.Error.WriteLine("Content pictures FOLDER    recordings in place of the vector files there; publishing does it");
        Console.Error.WriteLine("Content schemas            the JSON Schemas of all settings, from their classes");
        Console.Error.WriteLine("Content sounds [NAME...]   the effects and the music; named: only \"effects\", \"Main\" ...");
        Console.Error.WriteLine("Content tables             the source of the tables that name settings components and converters");
        return 1;
}
return 0;
